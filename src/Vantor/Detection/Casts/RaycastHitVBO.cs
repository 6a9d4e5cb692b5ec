namespace Vantor;

/// <summary>Installs the variable to which a <see cref="RaycastDetectorState"/> writes its hit.</summary>
public sealed class RaycastHitVBO : GenericSingularVBO<RaycastHitCVK, RaycastHit>;
