namespace Vantor;

/// <summary>Where and in which direction an effect happened, and between what.</summary>
public record struct PositionalEffectData(
    Vector3 SourcePoint,
    Collider? SourceCollider,
    Collider? OtherCollider,
    Vector3 Point,
    Vector3 EffectDirection
);

/// <summary>One main does something to another.</summary>
/// <param name="Applier">Who applies it, such as the weapon.</param>
/// <param name="Source">On whose behalf, such as the fighter.</param>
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
