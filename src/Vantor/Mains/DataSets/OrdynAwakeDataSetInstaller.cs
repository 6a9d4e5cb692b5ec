/*
 * Installs the manifests found on another object, either globally or on the nearest parent main. A
 * main that is already prepared or initialized gets them at once; otherwise they wait for its
 * event for additional data.
 */
namespace Vantor;

/// <summary>When created, installs additional manifests on the parent main or globally.</summary>
public sealed class OrdynAwakeDataSetInstaller : Component
{
    [Serialized]
    private bool _installGlobal;

    /// <summary>The object that holds the manifests.</summary>
    [Serialized]
    private SceneObject _manifestGO;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (_installGlobal)
            Install(null);
        else if (GetComponentInParent<IMainBehaviour>(true) is not { } main)
            Log.Error($"{Name} has no parent main to install its data sets on.", this);
        else if (main.IsDataPrepared || main.IsInitialized)
            Install(main);
        else
            main.onAllowAdditionalDataOnInitialize += InstallLate;
    }

    private void InstallLate(IMainBehaviour main)
    {
        // Unsubscribes first, so that a later raise can't install the manifests a second time.
        main.onAllowAdditionalDataOnInitialize -= InstallLate;
        Install(main);
    }

    /// <summary>
    /// A null main makes the manifests install globally.
    /// </summary>
    private void Install(IMainBehaviour? main)
    {
        foreach (var manifest in _manifestGO.GetComponents<MBDataSetManifest>())
            manifest.InstallManifestData(main);
    }
}
