/*
 * Closes the generic key classes over engine types, so that each value type has a concrete asset
 * class. Nearly all bodies are empty because lookup, copying and variable creation are inherited.
 * The base class decides how a variable starts: direct CustomVariableKey<T> subclasses use
 * PreconfiguredVariableFactory, while the list key bases assign an empty collection. No key here
 * overrides GetBoxedValueByString, so parsing from text returns null.
 */
namespace Vantor;

public sealed class AnimationClipCVK : CustomVariableKey<AnimationClip>;

public sealed class AnimationCurveCVK : CustomVariableKey<AnimationCurve>;

public sealed class AnimatorCVK : CustomVariableKey<Animator>;

public sealed class AudioSourceCVK : CustomVariableKey<AudioSource>;

public sealed class BoxColliderCVK : CustomVariableKey<BoxCollider>;

public sealed class ButtonCVK : CustomVariableKey<Button>;

public sealed class CameraCVK : CustomVariableKey<Camera>;

public sealed class CanvasGroupCVK : CustomVariableKey<CanvasGroup>;

public sealed class ColliderCVK : CustomVariableKey<Collider>;

public sealed class ConfigurableJointCVK : CustomVariableKey<ConfigurableJoint>;

public sealed class DistanceJoint2DCVK : CustomVariableKey<DistanceJoint2D>;

public sealed class EngineEventCVK : CustomVariableKey<EngineEvent>;

public sealed class EventTriggerCVK : CustomVariableKey<EventTrigger>;

public sealed class FixedJointCVK : CustomVariableKey<FixedJoint>;

public sealed class FixedJoint2DCVK : CustomVariableKey<FixedJoint2D>;

public sealed class GraphControllerCVK : CustomVariableKey<FlowGraphController>;

public sealed class HingeJointCVK : CustomVariableKey<HingeJoint>;

public sealed class ImageCVK : CustomVariableKey<Image>;

public sealed class JointCVK : CustomVariableKey<Joint>;

public sealed class LayerMaskCVK : CustomVariableKey<LayerMask>;

public sealed class LineRendererCVK : CustomVariableKey<LineRenderer>;

public sealed class ParticleSystemCVK : CustomVariableKey<ParticleSystem>;

public sealed class RawImageCVK : CustomVariableKey<RawImage>;

public sealed class RaycastHitCVK : CustomVariableKey<RaycastHit>;

public sealed class RectTransformCVK : CustomVariableKey<RectTransform>;

public sealed class RendererCVK : CustomVariableKey<Renderer>;

public sealed class RigidbodyCVK : CustomVariableKey<Rigidbody>;

public sealed class Rigidbody2DCVK : CustomVariableKey<Rigidbody2D>;

public sealed class SceneObjectCVK : CustomVariableKey<SceneObject>;

public sealed class SpriteCVK : CustomVariableKey<Sprite>;

/// <summary>
/// Adds two authored settings to the plain key. Both are read-only to callers, and nothing in this
/// class checks one against the other, so Bone can hold text while the flag is false.
/// </summary>
public sealed class TransformCVK : CustomVariableKey<Transform>
{
    [Serialized]
    private bool _isHumanoidBoneTransform;

    [Serialized]
    private string _bone = "";

    public bool IsHumanoidBoneTransform => _isHumanoidBoneTransform;

    public string Bone => _bone;
}

/// <summary>
/// Derives from the plain key, so it doesn't implement IListCustomVariableKey. Code that edits
/// collections through AddTo and RemoveFrom can't use it, unlike the ListCustomVariableKey
/// subclasses below.
/// </summary>
public sealed class ListButtonCVK : CustomVariableKey<List<Button>>;

/// <summary>
/// Also a plain key, without the untyped element operations or the empty starting collection that
/// the collection bases provide.
/// </summary>
public sealed class HashSetColliderCVK : CustomVariableKey<HashSet<Collider>>;

/// <summary>
/// List keys without an authored category share one default category, because Type.Name of a
/// List&lt;T&gt; leaves out the element type.
/// </summary>
public sealed class ListColliderCVK : ListCustomVariableKey<Collider>;

public sealed class ListRendererCVK : ListCustomVariableKey<Renderer>;

public sealed class ListRigidbodyCVK : ListCustomVariableKey<Rigidbody>;

public sealed class ListSkinnedMeshRendererCVK : ListCustomVariableKey<SkinnedMeshRenderer>;

public sealed class ListTransformCVK : ListCustomVariableKey<Transform>;

/// <summary>
/// As an object list key it can also convert a mixed list of engine objects. Its SceneObject
/// element type selects SceneObjectConcreteListVariable, whereas the material and sprite keys get
/// ListCustomVariable&lt;T&gt;.
/// </summary>
public sealed class ListSceneObjectCVK : ObjectListCustomVariableKey<SceneObject>;

public sealed class ListMaterialCVK : ObjectListCustomVariableKey<Material>;

public sealed class ListSpriteCVK : ObjectListCustomVariableKey<Sprite>;

/// <summary>
/// Has the value type IList&lt;SceneObject&gt;, so its variable can't be cast to the
/// IVariable&lt;List&lt;SceneObject&gt;&gt; that ListSceneObjectCVK expects.
/// </summary>
public sealed class IListSceneObjectCVK : IListCustomVariableKey<SceneObject>;

public sealed class SignalingListSceneObjectCVK : SignalingListCustomVariableKey<SceneObject, SceneObject>;
