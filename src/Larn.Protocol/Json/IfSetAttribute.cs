namespace Larn.Protocol.Json;

/// <summary>The key is sent only when the value is not 0 and not false.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class IfSetAttribute : Attribute;
