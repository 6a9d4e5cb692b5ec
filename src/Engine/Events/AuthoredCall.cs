using System.Globalization;
using System.Reflection;
using static Engine.EngineObject;

namespace Engine;

/// <summary>One call that content asks for: an object, a public operation or settable property of it, and perhaps what to hand over.</summary>
/// <remarks>A scene object stands for its components too: the first that has the operation is called.</remarks>
public sealed class AuthoredCall
{
    [Serialized, Word("on")]
    private EngineObject? _on;

    [Serialized, Word("call")]
    private string _call = "";

    [Serialized, Word("with")]
    private object? _with;

    private EngineObject? _target;
    private MethodInvoker? _operation;
    private bool _takesArgument;

    public AuthoredCall() { }

    public AuthoredCall(EngineObject on, string call, object? with = null) => (_on, _call, _with) = (on, call, with);

    /// <summary>What an operation takes, so that content can be read as that; null when it takes nothing or isn't there.</summary>
    public static Type? ArgumentType(EngineObject on, string call) =>
        Operations(on, call).Select(found => Parameter(found.Method)).FirstOrDefault(type => type is not null);

    /// <summary>As above, for what this call names.</summary>
    internal Type? OwnArgumentType => _on is null ? null : ArgumentType(_on, _call);

    /// <summary>Runs the call; what the event carries goes to operations that take it and were given nothing in content.</summary>
    internal void Run(object? carried, Type? carriedType)
    {
        if (!Alive(_on) || _operation is null && !Bind(carriedType) || !Alive(_target))
            return;
        if (_takesArgument)
            _operation!.Invoke(_target, _with ?? carried);
        else
            _operation!.Invoke(_target);
    }

    private bool Bind(Type? carriedType)
    {
        foreach (var (target, method) in Operations(_on!, _call).OrderBy(found => Parameter(found.Method) is null))
        {
            var parameter = Parameter(method);
            if (_with is null ? parameter?.IsAssignableFrom(carriedType) == false : !Fits(parameter))
                continue;
            (_target, _operation, _takesArgument) = (target, MethodInvoker.Create(method), parameter is not null);
            return true;
        }
        Log.Error($"{_on} has no operation {_call} that takes {_with ?? carriedType?.Name ?? "nothing"}", _on);
        return false;
    }

    /// <summary>Whether the authored argument can be handed over; numbers and the names of enum members are converted.</summary>
    private bool Fits(Type? type)
    {
        if (type is null)
            return false;
        if (type.IsEnum && _with is string name && Enum.TryParse(type, name, out var member))
            _with = member;
        else if (type.IsPrimitive && _with!.GetType().IsPrimitive && _with is bool == (type == typeof(bool)))
            _with = Convert.ChangeType(_with, type, CultureInfo.InvariantCulture);
        return type.IsInstanceOfType(_with);
    }

    private static IEnumerable<(EngineObject Target, MethodInfo Method)> Operations(EngineObject on, string call)
    {
        IEnumerable<EngineObject> targets = on is SceneObject body ? [on, .. body.GetComponents<Component>()] : [on];
        return from target in targets
            from method in target.GetType().GetMethods()
            where method.Name == call || method.Name == "set_" + call
            where !method.IsStatic && !method.IsGenericMethod && method.GetParameters().Length < 2
            select (target, method);
    }

    private static Type? Parameter(MethodInfo method) => method.GetParameters().FirstOrDefault()?.ParameterType;
}
