using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>Base of everything that can be destroyed: scene objects, components, data assets, textures.</summary>
public abstract class EngineObject
{
    internal bool DestroyRequested;

    /// <summary>Its last calls are being made: it can still be used, but nothing on it wakes again.</summary>
    internal bool IsClosing;

    /// <summary>This object's copy while a copy is being made.</summary>
    internal EngineObject? Twin;

    public virtual string Name { get; set; } = "";

    /// <summary>True once the object is gone for good; it then counts as missing, see <see cref="Alive"/>.</summary>
    public bool IsDestroyed { get; internal set; }

    /// <summary>True from the moment destruction was asked for; the object can still be used until it takes effect.</summary>
    public virtual bool IsDestroyPending => DestroyRequested;

    /// <summary>Whether a reference of any static type points to something that exists. The one null test of all code above the engine.</summary>
    public static bool Alive([NotNullWhen(true)] object? value) =>
        value is not null && value is not EngineObject { IsDestroyed: true };

    /// <summary>Copies a template, a live object, a component with its object, or a data asset.</summary>
    public static T Instantiate<T>(T source, Transform? parent = null)
        where T : EngineObject => Copier.Instantiate(source, parent);

    /// <summary>As above, placed at a world pose before its created calls run.</summary>
    public static T Instantiate<T>(T source, Vector3 position, Quaternion rotation, Transform? parent = null)
        where T : EngineObject => Copier.Instantiate(source, position, rotation, parent);

    /// <summary>Destroys at the end of the frame, or at the end of the frame in which the scaled delay runs out.</summary>
    public static void Destroy(EngineObject? target, float delay = 0) => Destruction.Request(target, delay);

    /// <summary>Destroys inside this call.</summary>
    public static void DestroyNow(EngineObject? target) => Destruction.Now(target);

    public override string ToString() => $"{Name} ({GetType().Name})";

    /// <summary>Called once, just before the object counts as destroyed.</summary>
    protected virtual void WhenDestroyed() { }

    internal void RaiseDestroyed() => WhenDestroyed();
}
