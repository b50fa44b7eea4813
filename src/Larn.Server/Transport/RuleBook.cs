using System.Linq.Expressions;
using System.Reflection;
using Larn.Protocol.Requests;
using Larn.Server.Players;

namespace Larn.Server.Transport;

/// <summary>
/// Finds the rule for a request: a public method of any class of this project that takes the request's record, and the player when
/// one must be logged in. Writing it is all there is to do; its class gets what its constructor asks for.
/// </summary>
public sealed class RuleBook
{
    private readonly Dictionary<string, Route> routes;

    /// <param name="without">Classes whose rules are not in force.</param>
    public RuleBook(IServiceProvider services, params Type[] without)
    {
        var rules = (
            from type in typeof(RuleBook).Assembly.GetTypes()
            where type is { IsClass: true, IsAbstract: false } && !without.Contains(type)
            let methods = Array.FindAll(type.GetMethods(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly), IsRule)
            where methods.Length > 0
            let owner = ActivatorUtilities.GetServiceOrCreateInstance(services, type)
            from method in methods
            select (Request: method.GetParameters()[0].ParameterType, Call: Compile(owner, method)))
            .ToDictionary(static rule => rule.Request, static rule => rule.Call);
        routes = EndpointAttribute.All.ToDictionary(
            entry => entry.Endpoint.Name, entry => new Route(entry.Request, entry.Endpoint, rules.GetValueOrDefault(entry.Request)));
    }

    private static bool IsRule(MethodInfo method) =>
        method.GetParameters() is [var first, ..]
        && first.ParameterType.IsSubclassOf(typeof(RequestBase))
        && method.ReturnType.IsAssignableTo(typeof(ResponseBase));

    public Route? Find(string endpoint) => routes.GetValueOrDefault(endpoint);

    private static Func<RequestBase, Player?, ResponseBase> Compile(object owner, MethodInfo method)
    {
        var (request, player) = (Expression.Parameter(typeof(RequestBase)), Expression.Parameter(typeof(Player)));
        var types = method.GetParameters();
        var record = Expression.Convert(request, types[0].ParameterType);
        var call = Expression.Call(Expression.Constant(owner), method, types.Length == 1 ? [record] : [record, player]);
        return Expression.Lambda<Func<RequestBase, Player?, ResponseBase>>(call, request, player).Compile();
    }

    /// <param name="Handle">Null for what the server can't do yet.</param>
    public sealed record Route(Type Request, EndpointAttribute Endpoint, Func<RequestBase, Player?, ResponseBase>? Handle);
}
