/*
 * Closes the generic variable keys over the collision types, giving each a concrete class.
 */
namespace Vantor;

public sealed class CollisionDetectorCVK : CustomVariableKey<CollisionDetector>;

public sealed class ListCollisionDetectorCVK : ListCustomVariableKey<CollisionDetector>;

public sealed class CollisionEventArgsCVK : CustomVariableKey<CollisionEventArgs>;
