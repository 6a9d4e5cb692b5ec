namespace Vantor;

/// <summary>The template of a play data, from which every user creates its own instance.</summary>
public sealed class ClipsterPlayDataSetup : DataAsset
{
    [Serialized]
    private ClipsterPlayData _clipsterPlayData = new();

    /// <summary>Factors for the measured root curves.</summary>
    [Serialized]
    public List<MagnitudeEntry> Magnitudes = [];

    /// <summary>Root curves as measured from the clip.</summary>
    [Serialized]
    public RootMotionCurveData RootMotionCurveData = new();

    [Serialized]
    public bool PlayDataUsesCustomRootMotion;

    public ClipsterPlayData PlayData => _clipsterPlayData;

    public AnimationTransition AssetTransition => _clipsterPlayData.ClipsterTransition;

    public ClipsterPlayData CreatePlayDataInstance()
    {
        var instance = _clipsterPlayData.CreateInstanceCopy();
        instance.UseCustomRootMotion = PlayDataUsesCustomRootMotion;
        return instance;
    }

    public ClipsterPlayData GetPooledInstance() =>
        ClassPoolDictionary<ClipsterPlayDataSetup, ClipsterPlayDataPool, ClipsterPlayData>.Retrieve(this);

    public void ReturnPooledInstance(ClipsterPlayData playData) =>
        ClassPoolDictionary<ClipsterPlayDataSetup, ClipsterPlayDataPool, ClipsterPlayData>.Return(this, playData);

    /// <summary>Sets the template's root curves from the measured curves with these prefixes, such as "RootT.x", scaled by their factors.</summary>
    public void SetCurvesToPlayData(string rootTName, string rootQName)
    {
        foreach (var entry in RootMotionCurveData.Curves)
        {
            _clipsterPlayData.HasRootMotionData = true;
            var curve = Scaled(entry.Curve, Magnitudes.Find(magnitude => magnitude.ID == entry.ID).Magnitude);
            var (position, rotation) = (_clipsterPlayData.CustomRootT, _clipsterPlayData.CustomRootQ);
            if (entry.ID == rootTName + ".x")
                position.X = curve;
            else if (entry.ID == rootTName + ".y")
                position.Y = curve;
            else if (entry.ID == rootTName + ".z")
                position.Z = curve;
            else if (entry.ID == rootQName + ".x")
                rotation.X = curve;
            else if (entry.ID == rootQName + ".y")
                rotation.Y = curve;
            else if (entry.ID == rootQName + ".z")
                rotation.Z = curve;
            else if (entry.ID == rootQName + ".w")
                rotation.W = curve;
        }
    }

    /// <summary>A factor of 0 counts as 1; tangents are dropped.</summary>
    private static AnimationCurve Scaled(AnimationCurve curve, float factor) =>
        new([.. curve.Keys.Select(key => new CurveKey(key.Time, key.Value * (factor == 0 ? 1 : factor)))]);
}

public sealed class RootMotionCurveData
{
    [Serialized]
    public List<CurveDataEntry> Curves = [];
}

/// <summary>A measured curve and the property that it animates, such as "RootT.x".</summary>
public record struct CurveDataEntry
{
    [Serialized]
    public string ID;

    [Serialized]
    public AnimationCurve Curve;
}

public record struct MagnitudeEntry
{
    [Serialized]
    public string ID;

    [Serialized]
    public float Magnitude;
}
