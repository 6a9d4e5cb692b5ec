/*
 * Binds VarListVBO to concrete key and value types. The classes have no bodies, because the base
 * class holds the serialized entries and the loop that installs them. The base's constraint ties
 * each key to its value type, so a mismatched pair does not compile. Supporting another type this
 * way takes one more declaration.
 */
namespace Vantor;

/// <summary>
/// An entry with a key but an untouched value still installs 0, replacing whatever value the
/// variable already had.
/// </summary>
public sealed class IntVBOList : VarListVBO<intCVK, int>;

public sealed class BoolVBOList : VarListVBO<boolCVK, bool>;

public sealed class stringVBOList : VarListVBO<stringCVK, string>;

public sealed class Vector2VBOList : VarListVBO<Vector2CVK, Vector2>;

public sealed class Vector3VBOList : VarListVBO<Vector3CVK, Vector3>;

public sealed class AudioSourceVBOList : VarListVBO<AudioSourceCVK, AudioSource>;

public sealed class RendererVBOList : VarListVBO<RendererCVK, Renderer>;

public sealed class RigidbodyVBOList : VarListVBO<RigidbodyCVK, Rigidbody>;

public sealed class Rigidbody2DVBOList : VarListVBO<Rigidbody2DCVK, Rigidbody2D>;

public sealed class FixedJointVBOList : VarListVBO<FixedJointCVK, FixedJoint>;

public sealed class FixedJoint2DVBOList : VarListVBO<FixedJoint2DCVK, FixedJoint2D>;

public sealed class HingeJointVBOList : VarListVBO<HingeJointCVK, HingeJoint>;

public sealed class ConfigurableJointVBOList : VarListVBO<ConfigurableJointCVK, ConfigurableJoint>;

public sealed class DistanceJoint2DVBOList : VarListVBO<DistanceJoint2DCVK, DistanceJoint2D>;

public sealed class ButtonVBOList : VarListVBO<ButtonCVK, Button>;

public sealed class EngineEventVBOList : VarListVBO<EngineEventCVK, EngineEvent>;

public sealed class SceneObjectVBOList : VarListVBO<SceneObjectCVK, SceneObject>;

/// <summary>The variable holds the authored list instance, not a copy.</summary>
public sealed class ListSceneObjectVBOList : VarListVBO<IListSceneObjectCVK, IList<SceneObject>>;
