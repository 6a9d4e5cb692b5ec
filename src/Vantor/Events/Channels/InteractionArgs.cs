namespace Vantor;

/// <summary>The position, direction and colliders of an effect.</summary>
public record struct PositionalEffectData(
    Vector3 SourcePoint,
    Collider? SourceCollider,
    Collider? OtherCollider,
    Vector3 Point,
    Vector3 EffectDirection
);

/// <summary>An interaction between two mains.</summary>
/// <param name="Applier">The main that applies it, such as a weapon.</param>
/// <param name="Source">The main it is attributed to, such as the weapon's wielder.</param>
public record struct MainToMainInteractionArgs(
    IMainBehaviour? Applier,
    IMainBehaviour? Source,
    IMainBehaviour? Target,
    PositionalEffectData PositionalEffectData
);

public record struct MainToSceneObjectInteractionArgs(
    IMainBehaviour? Source,
    IMainBehaviour? Applier,
    SceneObject? Target,
    PositionalEffectData PositionalEffectData
);

public record struct SceneObjectToSceneObjectInteractionArgs(SceneObject? Source, SceneObject? Target);

public record struct ExplosionArgs(Vector3 Origin, float Magnitude);

public record struct ForceEventArgs(
    ForceMode ForceMode,
    Vector3 ForceVector,
    Vector3 ForcePosition,
    Vector3 Radius,
    float CustomDisableGroundingDuration
);
