using Larn.Protocol.Json;
using Larn.Protocol.Player;

namespace Larn.Protocol.Requests;

/// <summary>Login with the account kept on this device.</summary>
[Endpoint("initialize.php", IsLogin = true, SendsConnectKey = false, SendsMstlistVersion = false)]
public sealed record InitializeRequest(
    string user_token,
    string locale,
    string model,
    string device_name,
    string os_name,
    string os_version,
    string device_token,
    string? device_id) : RequestBase<InitializeResponse>;

/// <param name="tutorial">The tutorial is not finished yet.</param>
/// <param name="timecop">Seconds that the client adds to its game clock.</param>
public sealed record InitializeResponse(bool tutorial, int legal_version, int timecop) : ResponseBase;

[Endpoint("create_id.php", IsLogin = true, SendsUserId = false, SendsConnectKey = false, SendsMstlistVersion = false)]
public sealed record CreateIdRequest(
    string locale,
    string model,
    string device_name,
    string os_name,
    string os_version,
    string device_token,
    string? device_id) : RequestBase<CreateIdResponse>;

public sealed record CreateIdResponse(int user_id, string user_token, int legal_version, UserGameStructure user_game_structure) : ResponseBase;

/// <summary>Moves an account to this device, with what the account-link service handed over.</summary>
[Endpoint("do_model_change.php", IsLogin = true, SendsUserId = false, SendsConnectKey = false, SendsMstlistVersion = false)]
public sealed record DoModelChangeRequest(string link_user_id, string oauth_token, string server_token) : RequestBase<DoModelChangeResponse>;

public sealed record DoModelChangeResponse(int user_id, string user_token, string friend_id) : ResponseBase;

/// <param name="update">Replaces a link that already exists.</param>
[Endpoint("auth_orvik.php", SendsMstlistVersion = false)]
public sealed record AuthOrvikRequest(
    string link_user_id,
    string oauth_token,
    string server_token,
    [property: IfSet] bool update) : RequestBase<AuthOrvikResponse>;

public sealed record AuthOrvikResponse : ResponseBase;

[Endpoint("delete_orvik.php", SendsMstlistVersion = false)]
public sealed record DeleteOrvikRequest : RequestBase<DeleteOrvikResponse>;

public sealed record DeleteOrvikResponse : ResponseBase;

[Endpoint("get_mstlist.php", SendsMstlistVersion = false)]
public sealed record GetMstlistRequest : RequestBase<GetMstlistResponse>;

public sealed record GetMstlistResponse(MstlistDetail[] mstlist) : ResponseBase;

/// <param name="hash">SHA-256 of the file's text, as lower-case hexadecimal digits.</param>
public sealed record MstlistDetail(string name, string file, int version, string hash);

/// <summary>The hosts to use, each with its scheme. The answer to a plain POST outside the request queue.</summary>
public sealed record GetDomainResponse(
    bool error,
    string? error_dev_msg,
    string? error_user_msg,
    string api_access_domain,
    string resource_access_domain,
    string web_access_domain) : ResponseBase;
