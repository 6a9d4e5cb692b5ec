/*
 * Names the blackboard key type under which a Spline variable is stored.
 */
namespace Game;

public sealed class SplinexSplineCVK : CustomVariableKey<Spline>;
