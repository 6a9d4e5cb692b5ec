/*
 * Closes the generic key and variable types over Spline.
 */
namespace Game;

public sealed class SplinexSplineCVK : CustomVariableKey<Spline>;

public sealed class SplinexSplineVBO : GenericSingularVBO<SplinexSplineCVK, Spline>;
