/*
 * Links endpoint names to compiled calls of rule methods. The constructor searches the given
 * objects for methods whose first parameter is a request record, compiles each into a delegate and
 * joins them to the declared endpoints; Find then only looks up the name.
 */
using System.Linq.Expressions;
using System.Reflection;
using Larn.Protocol.Requests;
using Larn.Server.Players;

namespace Larn.Server.Transport;

/// <summary>
/// Finds the rule for a request: a public method that takes the request's record, and the player when one must be logged in.
/// </summary>
internal sealed class Dispatcher
{
    private readonly Dictionary<string, Route> routes;

    public Dispatcher(params object[] rules)
    {
        // Two methods for the same request type make ToDictionary throw, so a clash shows at
        // construction and not at the first request.
        var handlers = (
            from rule in rules
            from method in rule.GetType().GetMethods(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly)
            let parameters = method.GetParameters()
            where parameters.Length > 0 && parameters[0].ParameterType.IsSubclassOf(typeof(RequestBase))
            select (Request: parameters[0].ParameterType, Call: Compile(rule, method))).ToDictionary(entry => entry.Request, entry => entry.Call);
        // An endpoint without a method still gets a route, with a null Handle, so a null from Find
        // means that the name itself is unknown.
        routes = EndpointAttribute.All.ToDictionary(
            entry => entry.Endpoint.Name, entry => new Route(entry.Request, entry.Endpoint, handlers.GetValueOrDefault(entry.Request)));
    }

    public Route? Find(string endpoint) => routes.GetValueOrDefault(endpoint);

    private static Func<RequestBase, Player?, ResponseBase> Compile(object rule, MethodInfo method)
    {
        var (request, player) = (Expression.Parameter(typeof(RequestBase)), Expression.Parameter(typeof(Player)));
        var types = method.GetParameters();
        // A method with one parameter gets the request alone, and the player passed to the
        // delegate is ignored.
        Expression[] given = types.Length == 1 ? [Expression.Convert(request, types[0].ParameterType)] : [Expression.Convert(request, types[0].ParameterType), player];
        return Expression.Lambda<Func<RequestBase, Player?, ResponseBase>>(Expression.Call(Expression.Constant(rule), method, given), request, player).Compile();
    }

    /// <param name="Handle">Null for what the server can't do yet.</param>
    internal sealed record Route(Type Request, EndpointAttribute Endpoint, Func<RequestBase, Player?, ResponseBase>? Handle);
}
