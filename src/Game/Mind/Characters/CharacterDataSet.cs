/*
 * Keeps track of which body a character shows and redirects the animation properties to that
 * body's components. Initialization or a new prefab leads to CreateInstance, which assigns
 * CharacterInstance; that setter attaches the body, caches its components and raises the change
 * event. Attaching also publishes the body's pivots to the blackboard and loads the pivot poses
 * authored per animation. HandleAnimPlayPivotOffsets later finds those pivots through the
 * blackboard, saves their current poses and applies the authored ones, and SetPreviousPivotOffsets
 * puts the saved poses back.
 */
using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <summary>A character's swappable visible body and its animation components.</summary>
public sealed class CharacterDataSet : OrdynAnimatedCharacterDataSet, IOrdynAnimPivotOffsetDataSet
{
    /// <summary>The parent of the body instance.</summary>
    [Serialized]
    private Transform? _characterParent;

    /// <summary>A template, or a body that is already in the scene.</summary>
    [Serialized]
    private SceneObject? _characterPrefab;

    /// <summary>The character's own collider, as opposed to those of its ragdoll.</summary>
    [Serialized]
    public Collider? Collider;

    [Serialized]
    public List<Renderer> Renderers = [];

    /// <summary>
    /// Local poses as they were just before an offset was applied, one per pivot. Restoring does
    /// not remove entries.
    /// </summary>
    private readonly Dictionary<TransformCVK, PivotOffsetData> _previousOffsetData = [];
    private SceneObject? _characterInstance;
    private AnimationPlayer? _clipster;
    private Animator? _animator;
    private AnimatorMotion? _animatorMotion;

    public event Action<IMainBehaviour, SceneObject?, SceneObject?>? onCharacterPrefabChanged;
    public event Action<IMainBehaviour, SceneObject?, SceneObject?>? onCharacterInstanceChanged;

    /// <summary>
    /// Falls back to the base component until an attached body has supplied its own; Animator and
    /// AnimatorMotion work the same way.
    /// </summary>
    public override AnimationPlayer Clipster => _clipster ?? base.Clipster;

    public override Animator Animator => _animator ?? base.Animator;

    public override AnimatorMotion AnimatorMotion => _animatorMotion ?? base.AnimatorMotion;

    /// <summary>Assigning a new value makes its body current; the old body is not removed.</summary>
    public SceneObject? CharacterPrefab
    {
        get => _characterPrefab;
        set
        {
            var old = _characterPrefab;
            _characterPrefab = value;
            if (old == value)
                return;
            // Reads the field assigned above and goes through the CharacterInstance setter, so the
            // instance event is raised before the prefab event. A null prefab creates nothing, and
            // the current instance stays.
            CreateInstance();
            onCharacterPrefabChanged?.Invoke(Main, old, value);
        }
    }

    public SceneObject? CharacterInstance
    {
        get => _characterInstance;
        set
        {
            var old = _characterInstance;
            _characterInstance = value;
            if (old == value)
                return;
            // With null or a destroyed object nothing is attached, and the components cached from
            // the previous body remain in use.
            if (Alive(value))
                AttachBody(value);
            onCharacterInstanceChanged?.Invoke(Main, old, value);
        }
    }

    public RQHumanoidCharacter? HumanoidCharacterInstance { get; private set; }

    /// <summary>By the animation's key.</summary>
    public Dictionary<string, Dictionary<TransformCVK, PivotOffsetData>>? PivotOffsetDictionary { get; private set; }

    public bool TryGetAnimPlayOffsetDictionary(
        ClipsterPlayData playData,
        [NotNullWhen(true)] out Dictionary<TransformCVK, PivotOffsetData>? offsets
    )
    {
        offsets = null;
        // The comparison with true also turns a missing dictionary into false, as the conditional
        // call then yields null.
        return playData.Key is not null && PivotOffsetDictionary?.TryGetValue(playData.Key, out offsets) == true;
    }

    public bool TryGetAnimPlayOffset(ClipsterPlayData playData, TransformCVK pivot, out PivotOffsetData offset)
    {
        offset = default;
        return TryGetAnimPlayOffsetDictionary(playData, out var offsets) && offsets.TryGetValue(pivot, out offset);
    }

    /// <summary>
    /// Call SetPreviousPivotOffsets before applying a second animation's offsets. Otherwise a pivot
    /// used by both has its already offset pose saved as the previous one.
    /// </summary>
    public void HandleAnimPlayPivotOffsets(ClipsterPlayData playData)
    {
        if (!TryGetAnimPlayOffsetDictionary(playData, out var offsets))
            return;
        foreach (var (key, offset) in offsets)
        {
            // A pivot that the blackboard cannot supply is skipped, and no pose is saved for it.
            if (PivotOf(key) is not { } pivot)
                continue;
            // Saved before SetLocalPose overwrites the pivot.
            _previousOffsetData[key] = new()
            {
                LocalPositionOffset = pivot.LocalPosition,
                LocalRotationOffset = pivot.LocalRotation,
            };
            SetLocalPose(pivot, offset);
        }
    }

    public void SetPreviousPivotOffsets()
    {
        foreach (var (key, offset) in _previousOffsetData)
            if (PivotOf(key) is { } pivot)
                SetLocalPose(pivot, offset);
    }

    protected override void OnInitializeData(IMainBehaviour main)
    {
        base.OnInitializeData(main);
        // A body attached to a template would be duplicated into every instance.
        if (!main.SceneObject.IsTemplate)
            CreateInstance();
    }

    private static void SetLocalPose(Transform pivot, PivotOffsetData offset) =>
        (pivot.LocalPosition, pivot.LocalRotation) = (offset.LocalPositionOffset, offset.LocalRotationOffset);

    private Transform? PivotOf(TransformCVK key) =>
        Main.Blackboard() is { } blackboard ? key.Get(blackboard)?.Value : null;

    /// <summary>
    /// A template is exchanged for an instance from the pool, while a body already in the scene is
    /// used directly. Without a pool the instance becomes null.
    /// </summary>
    private void CreateInstance()
    {
        if (Alive(_characterPrefab))
            CharacterInstance = _characterPrefab.IsTemplate
                ? Main.GOPool?.Retrieve(_characterPrefab)
                : _characterPrefab;
    }

    private void AttachBody(SceneObject body)
    {
        body.Transform.SetParent(_characterParent);
        // The body takes the parent's world pose; without a living parent it keeps its position
        // and rotation.
        if (Alive(_characterParent))
            body.Transform.SetPositionAndRotation(_characterParent.Position, _characterParent.Rotation);
        body.Transform.LocalScale = Vector3.One;
        HumanoidCharacterInstance = body.GetComponent<RQHumanoidCharacter>();
        // Without the rig component the body is still parented and current, but the cached
        // components, renderers and pivot offsets are left as they were.
        if (HumanoidCharacterInstance is not { } rig)
        {
            Log.Error($"{body.Name} has no {nameof(RQHumanoidCharacter)}.", body);
            return;
        }
        if (rig.GetComponent<RQAnimPlayPivotOffsetKeeper>() is { } keeper)
            PivotOffsetDictionary = keeper.CreateOffsetDictionary();
        else
            Log.Error("Offset keeper not found on " + rig.Name, rig);
        // PivotOf resolves pivots only through the blackboard, so offsets reach this body's pivots
        // only after this call.
        if (Main.Blackboard() is { } blackboard)
            rig.SetPivotsToBlackboard(blackboard);
        _animator = rig.Animator;
        _animatorMotion = rig.Animator?.GetComponent<AnimatorMotion>();
        _clipster = rig.ClipsterComponent;
        Renderers = rig.Renderers;
    }
}
