namespace Engine;

// Contacts are told to the components of the collider's object and of its body's object,
// after the physics step and also while the component is disabled.

/// <summary>Told when a trigger and another collider begin to overlap.</summary>
public interface ITriggerEnter
{
    void TriggerEnter(Contact contact);
}

/// <summary>Told once a step while a trigger and another collider overlap.</summary>
public interface ITriggerStay
{
    void TriggerStay(Contact contact);
}

/// <summary>Told when they part; not when one of them was disabled, deactivated or destroyed.</summary>
public interface ITriggerExit
{
    void TriggerExit(Contact contact);
}

/// <summary>Told when two solid colliders begin to touch.</summary>
public interface ICollisionEnter
{
    void CollisionEnter(Contact contact);
}

/// <summary>Told once a step while two solid colliders touch.</summary>
public interface ICollisionStay
{
    void CollisionStay(Contact contact);
}

/// <summary>Told when they part; not when one of them was disabled, deactivated or destroyed.</summary>
public interface ICollisionExit
{
    void CollisionExit(Contact contact);
}

/// <summary>Which of the above the components of an object want.</summary>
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
