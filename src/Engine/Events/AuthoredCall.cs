using System.Globalization;
using System.Reflection;
using static Engine.EngineObject;

namespace Engine;

/// <summary>
/// A call authored in content: a target, a public method or settable property of it, and an optional argument.
/// </summary>
/// <remarks>A scene object target includes its components: the first one that has the method is called.</remarks>
public sealed class AuthoredCall
{
    /// <summary>The target of the call.</summary>
    [Serialized, Word("on")]
    private EngineObject? _on;

    /// <summary>The name of the method or property.</summary>
    [Serialized, Word("call")]
    private string _call = "";

    /// <summary>The argument; when null, the event's own argument is passed.</summary>
    [Serialized, Word("with")]
    private object? _with;

    private EngineObject? _target;
    private MethodInvoker? _invoker;
    private bool _takesArgument;

    public AuthoredCall() { }

    public AuthoredCall(EngineObject on, string call, object? with = null) => (_on, _call, _with) = (on, call, with);

    /// <summary>
    /// The method's parameter type, used to parse the argument; null if the method is parameterless or missing.
    /// </summary>
    public static Type? ArgumentType(EngineObject on, string call) =>
        FindMethods(on, call).Select(found => ParameterType(found.Method)).FirstOrDefault(type => type is not null);

    /// <summary>The parameter type of this call's own method.</summary>
    internal Type? OwnArgumentType => _on is null ? null : ArgumentType(_on, _call);

    /// <summary>
    /// Invokes the call. The event's argument is passed to a method that takes one, unless content supplies its own.
    /// </summary>
    internal void Run(object? eventArgument, Type? eventArgumentType)
    {
        if (!Alive(_on) || _invoker is null && !Bind(eventArgumentType) || !Alive(_target))
            return;
        if (_takesArgument)
            _invoker!.Invoke(_target, _with ?? eventArgument);
        else
            _invoker!.Invoke(_target);
    }

    /// <summary>
    /// Why it can't run; null if it can. A target that a derived template removed is no error: the call then does
    /// nothing.
    /// </summary>
    internal ContentError? FindError(Type? eventArgumentType) =>
        _on is null ? new ContentError($"{_call} has no target: \"on\" is not set", "call", _call)
        : _call.Length == 0 ? new ContentError($"{_on} is called without \"call\"", "on")
        : _on.IsDestroyed || FindMethod(eventArgumentType) is not null ? null
        : new ContentError(
            $"{_on} has no operation {_call} that takes {_with ?? eventArgumentType?.Name ?? "nothing"}",
            "call",
            _call
        );

    private bool Bind(Type? eventArgumentType)
    {
        if (FindMethod(eventArgumentType) is not var (target, method))
        {
            Log.Error(FindError(eventArgumentType)!.Value.Message, _on);
            return false;
        }
        (_target, _invoker) = (target, MethodInvoker.Create(method));
        _takesArgument = ParameterType(method) is not null;
        return true;
    }

    private (EngineObject Target, MethodInfo Method)? FindMethod(Type? eventArgumentType)
    {
        foreach (var found in FindMethods(_on!, _call).OrderBy(found => ParameterType(found.Method) is null))
            if (
                ParameterType(found.Method) is var parameter
                && (
                    _with is null
                        ? parameter?.IsAssignableFrom(eventArgumentType) != false
                        : TryConvertArgument(parameter)
                )
            )
                return found;
        return null;
    }

    /// <summary>Whether the authored argument matches the type; numbers and enum member names are converted.</summary>
    private bool TryConvertArgument(Type? type)
    {
        if (type is null)
            return false;
        if (type.IsEnum && _with is string name && Enum.TryParse(type, name, out var member))
            _with = member;
        else if (type.IsPrimitive && _with!.GetType().IsPrimitive && _with is bool == (type == typeof(bool)))
            _with = Convert.ChangeType(_with, type, CultureInfo.InvariantCulture);
        return type.IsInstanceOfType(_with);
    }

    private static IEnumerable<(EngineObject Target, MethodInfo Method)> FindMethods(EngineObject on, string call)
    {
        IEnumerable<EngineObject> targets = on is SceneObject sceneObject
            ? [on, .. sceneObject.GetComponents<Component>()]
            : [on];
        return from target in targets
            from method in target.GetType().GetMethods()
            where method.Name == call || method.Name == "set_" + call
            where !method.IsStatic && !method.IsGenericMethod && method.GetParameters().Length < 2
            select (target, method);
    }

    private static Type? ParameterType(MethodInfo method) => method.GetParameters().FirstOrDefault()?.ParameterType;
}
