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
            from method in type.GetMethods(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly)
            let parameters = method.GetParameters()
            where parameters.Length > 0 && parameters[0].ParameterType.IsSubclassOf(typeof(RequestBase)) && method.ReturnType.IsAssignableTo(typeof(ResponseBase))
            group method by type into methods
            let owner = ActivatorUtilities.GetServiceOrCreateInstance(services, methods.Key)
            from method in methods
            select (Request: method.GetParameters()[0].ParameterType, Call: Compile(owner, method))).ToDictionary(rule => rule.Request, rule => rule.Call);
        routes = EndpointAttribute.All.ToDictionary(
            entry => entry.Endpoint.Name, entry => new Route(entry.Request, entry.Endpoint, rules.GetValueOrDefault(entry.Request)));
    }

    public Route? Find(string endpoint) => routes.GetValueOrDefault(endpoint);

    private static Func<RequestBase, Player?, ResponseBase> Compile(object owner, MethodInfo method)
    {
        var (request, player) = (Expression.Parameter(typeof(RequestBase)), Expression.Parameter(typeof(Player)));
        var types = method.GetParameters();
        Expression[] given = types.Length == 1 ? [Expression.Convert(request, types[0].ParameterType)] : [Expression.Convert(request, types[0].ParameterType), player];
        return Expression.Lambda<Func<RequestBase, Player?, ResponseBase>>(Expression.Call(Expression.Constant(owner), method, given), request, player).Compile();
    }

    /// <param name="Handle">Null for what the server can't do yet.</param>
    public sealed record Route(Type Request, EndpointAttribute Endpoint, Func<RequestBase, Player?, ResponseBase>? Handle);
}
