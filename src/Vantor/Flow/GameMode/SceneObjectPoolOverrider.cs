namespace Vantor;

/// <summary>Leaves the keeper with exactly the listed pools when a level greets.</summary>
public sealed class SceneObjectPoolOverrider : DirezizGameModeBehaviour
{
    [Serialized]
    private List<PoolInfo> _poolSetupList = [];

    public override void OnGameModeGreet(bool wasGreet)
    {
        base.OnGameModeGreet(wasGreet);
        GOPool?.OverridePools(_poolSetupList);
        Log.Info("Initialize Pool Overrider", this);
    }
}
