namespace Vantor;

/// <summary>A character's body: its bones, colliders, renderers and animation components.</summary>
public class OrdynCoreCharacterRigManifest : MBDataSetManifest
{
    /// <summary>This and the next two settings are applied to every rigid body of the rig.</summary>
    [Serialized]
    private bool _useGravity = true;

    [Serialized]
    private bool _isKinematic;

    [Serialized]
    private bool _interpolation = true;

    [Serialized]
    private VantDataSetInstaller<OrdynAnimatedCharacterDataSet> _animatedCharacterData;

    [Serialized]
    private VantDataSetInstaller<OrdynComponentListDataSet<Rigidbody>> _rigidbodiesData;

    [Serialized]
    private VantDataSetInstaller<OrdynComponentListDataSet<Collider>> _collidersData;

    [Serialized]
    private VantDataSetInstaller<OrdynComponentListDataSet<Renderer>> _renderersData;

    [Serialized]
    private VantDataSetInstaller<OrdynTransformRegistryDataSet> _transformRegistryData;

    protected override void OnConfigureEditorData(IMainBehaviour? main)
    {
        base.OnConfigureEditorData(main);
        _animatedCharacterData.ConfigureEditorData(main);
        _rigidbodiesData.ConfigureEditorData(main);
        _collidersData.ConfigureEditorData(main);
        _renderersData.ConfigureEditorData(main);
        _transformRegistryData.ConfigureEditorData(main);
        foreach (var body in _rigidbodiesData.DataSet.List)
        {
            body.IsKinematic = _isKinematic;
            body.Interpolates = _interpolation;
            body.UseGravity = _useGravity;
        }
    }

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        _transformRegistryData.InstallField(main);
        _animatedCharacterData.InstallField(main);
        _animatedCharacterData.BindField<IClipsterDataSet>(main);
        _rigidbodiesData.InstallField(main);
        _rigidbodiesData.BindField<OrdynListDataSet<Rigidbody>>(main);
        _collidersData.InstallField(main);
        _collidersData.BindField<OrdynListDataSet<Collider>>(main);
        _renderersData.InstallField(main);
        _renderersData.BindField<OrdynListDataSet<Renderer>>(main);
    }
}
