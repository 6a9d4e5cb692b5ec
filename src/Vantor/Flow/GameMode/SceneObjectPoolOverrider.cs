namespace Vantor;

/// <summary>Replaces the keeper's pools with the listed ones in the level's greet phase.</summary>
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
