namespace Game;

/// <summary>The parts and settings of a security camera.</summary>
public sealed class SecurityCameraDataSet : MBDataSet
{
    [Serialized]
    private Transform? _moveTransform;

    [Serialized]
    private Spline? _splinexSpline;

    /// <summary>Carries the detector; it plays while the camera searches.</summary>
    [Serialized]
    private SplineFollower _splineController;

    [Serialized]
    private Renderer _cameraLightGround;

    [Serialized]
    private List<Renderer> _cameraLights = [];

    [Serialized]
    private Material _cameraLightGroundMaterial;

    [Serialized]
    private Material _cameraLightMaterial;

    [Serialized]
    private Material _cameraLightGroundMaterialDetected;

    [Serialized]
    private Material _cameraLightMaterialDetected;

    /// <summary>Seconds in the light before the alarm.</summary>
    [Serialized]
    private float _detectTime;

    /// <summary>Meters.</summary>
    [Serialized]
    private float _alertOthersRange;

    /// <summary>The head.</summary>
    [Serialized]
    private SceneObject _cameraGO;

    [Serialized]
    private SceneObject _detectorGO;

    public Transform? MoveTransform => _moveTransform;

    public Spline? SplinexSpline => _splinexSpline;

    public SplineFollower SplineController => _splineController;

    public Renderer CameraLightGround => _cameraLightGround;

    public List<Renderer> CameraLights => _cameraLights;

    public Material CameraLightGroundMaterial => _cameraLightGroundMaterial;

    public Material CameraLightMaterial => _cameraLightMaterial;

    public Material CameraLightGroundMaterialDetected => _cameraLightGroundMaterialDetected;

    public Material CameraLightMaterialDetected => _cameraLightMaterialDetected;

    public float DetectTime
    {
        get => _detectTime;
        set => _detectTime = value;
    }

    public float AlertOthersRange
    {
        get => _alertOthersRange;
        set => _alertOthersRange = value;
    }

    public SceneObject CameraGO
    {
        get => _cameraGO;
        set => _cameraGO = value;
    }

    public SceneObject DetectorGO
    {
        get => _detectorGO;
        set => _detectorGO = value;
    }

    public void SetLights(bool isDetected)
    {
        foreach (var light in _cameraLights)
            light.SharedMaterial = isDetected ? _cameraLightMaterialDetected : _cameraLightMaterial;
        _cameraLightGround.SharedMaterial = isDetected
            ? _cameraLightGroundMaterialDetected
            : _cameraLightGroundMaterial;
    }
}
