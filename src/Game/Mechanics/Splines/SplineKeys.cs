/*
 * Gives the generic blackboard keys and variable concrete types, without adding members.
 */
namespace Game;

public sealed class SplinexSplineVBO : GenericSingularVBO<SplinexSplineCVK, Spline>;

public sealed class SplineRigidbodyMovementCVK : CustomVariableKey<SplineRigidbodyMovement>;

public sealed class SplineControllerCVK : CustomVariableKey<SplineFollower>;
