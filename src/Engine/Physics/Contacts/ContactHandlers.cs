namespace Engine;

// Contact callbacks go to the components on the collider's object and on its body's object, after the physics step,
// even if the component is disabled.

/// <summary>Called when a trigger and another collider start to overlap.</summary>
public interface ITriggerEnter
{
    void TriggerEnter(Contact contact);
}

/// <summary>Called once per step while a trigger and another collider overlap.</summary>
public interface ITriggerStay
{
    void TriggerStay(Contact contact);
}

/// <summary>Called when the overlap ends, but not when a collider is disabled, deactivated or destroyed.</summary>
public interface ITriggerExit
{
    void TriggerExit(Contact contact);
}

/// <summary>Called when two solid colliders start to touch.</summary>
public interface ICollisionEnter
{
    void CollisionEnter(Contact contact);
}

/// <summary>Called once per step while two solid colliders touch.</summary>
public interface ICollisionStay
{
    void CollisionStay(Contact contact);
}

/// <summary>Called when they separate, but not when a collider is disabled, deactivated or destroyed.</summary>
public interface ICollisionExit
{
    void CollisionExit(Contact contact);
}

/// <summary>The contact callbacks that an object's components implement.</summary>
[Flags]
internal enum ContactKinds : byte
{
    None = 0,
    TriggerEnter = 1,
    TriggerStay = 2,
    TriggerExit = 4,
    CollisionEnter = 8,
    CollisionStay = 16,
    CollisionExit = 32,
    Unknown = 128,
}
