/*
 * Typed blackboard keys for camera target groups and virtual cameras.
 */
namespace Vantor;

public sealed class CamrigTargetGroupCVK : CustomVariableKey<CameraTargetGroup>;

public sealed class CamrigVirtualCameraCVK : CustomVariableKey<VirtualCamera>;
