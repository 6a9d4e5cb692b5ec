using System.Reflection;
using System.Runtime.CompilerServices;
using System.Threading;

namespace Engine;

/// <summary>Compiles code ahead of its first use, which would otherwise stall the frame of the first shot or ragdoll.</summary>
public static class Precompiler
{
    private const BindingFlags Declared =
        BindingFlags.DeclaredOnly
        | BindingFlags.Public
        | BindingFlags.NonPublic
        | BindingFlags.Instance
        | BindingFlags.Static;

    /// <summary>
    /// Compiles the given assemblies, the engine and its physics library on a background thread, without running their
    /// code.
    /// </summary>
    public static void Start(params Assembly[] assemblies)
    {
        Assembly[] all = [.. assemblies, typeof(Jitter2.World).Assembly, typeof(Precompiler).Assembly];
        new Thread(() => Array.ForEach(all, Compile)) { IsBackground = true, Name = nameof(Precompiler) }.Start();
    }

    /// <summary>Generic code is left out, since its type arguments are unknown.</summary>
    private static void Compile(Assembly assembly)
    {
        foreach (var type in assembly.GetTypes())
        {
            if (type.ContainsGenericParameters)
                continue;
            foreach (var method in type.GetMethods(Declared).Concat<MethodBase>(type.GetConstructors(Declared)))
                if (!method.ContainsGenericParameters && method.GetMethodBody() is not null)
                    RuntimeHelpers.PrepareMethod(method.MethodHandle);
        }
    }
}
