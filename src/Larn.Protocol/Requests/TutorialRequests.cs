using Larn.Protocol.Json;
using Larn.Protocol.Player;

namespace Larn.Protocol.Requests;

[Endpoint("get_tutorial.php", SendsMstlistVersion = false)]
public sealed record GetTutorialRequest : RequestBase<GetTutorialResponse>;

/// <param name="tutorial_id">The last step done.</param>
public sealed record GetTutorialResponse(
    int tutorial_id,
    [property: EachUnder("other_user_structure")] OtherUserStructure[] supporter_data) : ResponseBase;

/// <summary>A finished step, as the server reads it. Clients send the steps below, each of which has an answer of its own.</summary>
[Endpoint("update_tutorial.php")]
public sealed record UpdateTutorialRequest(int tutorial_id, string? nickname, [property: IfSet] int girl_id) : RequestBase<ResponseBase>;

[Endpoint("update_tutorial.php", KeyName = nameof(UpdateTutorialRequest))]
public abstract record UpdateTutorialRequest<TResponse>(int tutorial_id) : RequestBase<TResponse> where TResponse : ResponseBase;

/// <summary>The name is chosen.</summary>
[Endpoint("update_tutorial.php", KeyName = nameof(UpdateTutorialRequest), SendsMstlistVersion = false)]
public sealed record UpdateTutorialStep1Request(string nickname) : UpdateTutorialRequest<UpdateTutorialStep1Response>(1);

public sealed record UpdateTutorialStep1Response(int legal_version) : ResponseBase;

/// <summary>The first member is chosen; the starting cards and decks come back.</summary>
public sealed record UpdateTutorialStep2Request(int girl_id) : UpdateTutorialRequest<UpdateTutorialStep2Response>(2);

public sealed record UpdateTutorialStep2Response(
    [property: EachUnder("unit_structure")] UnitStructure[] unit_data,
    [property: EachUnder("deck_structure")] DeckStructure[] deck_data) : ResponseBase;

/// <summary>The opening story is over; the supporter of the first live comes back.</summary>
public sealed record UpdateTutorialStep3Request() : UpdateTutorialRequest<UpdateTutorialStep3Response>(3);

public sealed record UpdateTutorialStep3Response(
    [property: EachUnder("other_user_structure")] OtherUserStructure[] supporter_data) : ResponseBase;

/// <summary>The first live starts.</summary>
public sealed record UpdateTutorialStep4Request() : UpdateTutorialRequest<UpdateTutorialStep4Response>(4);

public sealed record UpdateTutorialStep4Response : ResponseBase;

/// <summary>The first live is over.</summary>
public sealed record UpdateTutorialStep5Request() : UpdateTutorialRequest<UpdateTutorialStep5Response>(5);

public sealed record UpdateTutorialStep5Response : ResponseBase;

/// <summary>The tutorial is done, or skipped.</summary>
public sealed record UpdateTutorialStep6Request() : UpdateTutorialRequest<UpdateTutorialStep6Response>(6);

public sealed record UpdateTutorialStep6Response : ResponseBase;
