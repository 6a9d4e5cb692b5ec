/*
 * Turns a model into a character in two parts: the limbs, found through their joints and marked by
 * tag, and the animator's object plus a separate root that carries the character's own capsule and
 * body. The first run does both and then runs the other automation steps below the animator. Later
 * runs only repeat the second part, except for a puppet, whose limbs are stripped and built again
 * each time. Components are looked up before they are added, so a repeated run reuses what exists.
 */
namespace Game;

/// <summary>Sets up a plain model with an animator and joints as a character, when its template is loaded.</summary>
public sealed class CharacterBundleHandler : PrefabAutomatable
{
    private const float Height = 1.85f;
    private const float Radius = 0.34f;

    [Serialized]
    private EditorObjectContainer? _editorObjectContainer;

    /// <summary>The model's root.</summary>
    [Serialized]
    private Transform _mainBundleRoot;

    /// <summary>Receives the character's own collider and body.</summary>
    [Serialized]
    private Transform _charRigidbodyParent;

    /// <summary>A puppet keeps its joints in any case.</summary>
    [Serialized]
    private bool _isPuppetCharacter;

    [Serialized]
    private bool _removeJoints;

    [Serialized, TagName]
    private string _ragdollTag = "CharacterRagdoll";

    [Serialized, LayerName]
    private string _controllerLayer = "Default";

    [Serialized, LayerName]
    private string _ragdollLayer = "Ragdoll";

    [Serialized]
    private bool _rigidbodyInterpolation = true;

    /// <summary>Set by the first run; later runs only refresh.</summary>
    [Serialized]
    private bool _created;

    private Animator Animator => _mainBundleRoot.GetComponentInChildren<Animator>(true)!;

    private IEnumerable<SceneObject> Limbs =>
        _mainBundleRoot
            .GetComponentsInChildren<Transform>(true)
            .Select(part => part.SceneObject)
            .Where(part => part.Tag == _ragdollTag);

    protected override void OnRun()
    {
        base.OnRun();
        if (_created && !_isPuppetCharacter)
        {
            SetUpAnimatorAndBody();
            return;
        }
        // Only a puppet gets here on a later run; its old limb components go first, so that
        // SetUpLimbs adds fresh ones.
        if (_created)
            StripLimbs();
        SetUpLimbs();
        SetUpAnimatorAndBody();
        // These steps come after SetUpAnimatorAndBody because they may read its result, as
        // IKFullBodyAutomatable does with the bones in HumanoidBodyTransform. This handler is
        // skipped, or it would run itself again without end.
        foreach (var step in Animator.GetComponentsInChildren<PrefabAutomatable>(true))
            if (step != this)
                step.Run();
        _created = true;
    }

    private static T Ensure<T>(SceneObject owner)
        where T : Component, new() => owner.GetComponent<T>() ?? owner.AddComponent<T>();

    private void StripLimbs()
    {
        foreach (var limb in Limbs)
        foreach (var component in limb.GetComponents<Component>())
            if (component is CollisionDetectable or CollisionDetector or CharacterBodyPart)
                DestroyNow(component);
    }

    private void SetUpLimbs()
    {
        // The tag applied here is what Limbs filters by, so this loop has to finish before the
        // next one. The tag also keeps a limb findable once its joint is gone.
        foreach (var joint in _mainBundleRoot.GetComponentsInChildren<Joint>(true))
        {
            var limb = joint.SceneObject;
            new TagAndLayer(_ragdollTag, _ragdollLayer).ApplyTo(limb);
            if (_isPuppetCharacter || !_removeJoints)
                continue;
            // The joint is destroyed before the rigidbody that it connects.
            DestroyNow(joint);
            if (limb.GetComponent<Rigidbody>() is { } body)
                DestroyNow(body);
        }
        // Covers every object with the ragdoll tag, including one that was tagged by hand and has
        // no joint.
        foreach (var limb in Limbs)
        {
            Ensure<CollisionDetector>(limb);
            Ensure<CharacterBodyPart>(limb).InsertCollidersOnObject();
            Ensure<CollisionDetectable>(limb).GetOnObject();
        }
    }

    private void SetUpAnimatorAndBody()
    {
        var figure = Animator.SceneObject;
        figure.Layer = Layers.Named(_controllerLayer);
        var bones = Ensure<HumanoidBodyTransform>(figure);
        bones.Animator = Animator;
        bones.InsertBones();
        _editorObjectContainer?.SetValue(nameof(HumanoidBodyTransform), bones);
        Ensure<VBOList>(figure);
        Ensure<AnimatorMotion>(figure);

        var root = _charRigidbodyParent.SceneObject;
        // The center lies at half the height, 1.85 / 2 = 0.925 above the root, so the capsule
        // stands on the root's origin.
        var capsule = Ensure<CapsuleCollider>(root);
        (capsule.Height, capsule.Radius, capsule.Center) = (Height, Radius, Vector3.UnitY * Height / 2);
        Ensure<Rigidbody>(root).Interpolates = _rigidbodyInterpolation;
        Ensure<ColliderOwnerPointer>(root);
    }
}
