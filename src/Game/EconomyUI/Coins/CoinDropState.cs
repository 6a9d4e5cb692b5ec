namespace Game;

/// <summary>Drops an enemy's coins, only once per save file.</summary>
public sealed class CoinDropState : MonoStateComponent
{
    /// <summary>The enemies that have already dropped their coins.</summary>
    [Serialized]
    private VarField<ListstringCVK, List<string>> _collectedEnemyIDs = new();

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        var coinData = Main.GetDataSet<CoinDropDataSet>();
        if (!coinData.DropCoin)
            return;
        _collectedEnemyIDs.Get(VariableBlackboard);
        var dropped = _collectedEnemyIDs.Value ??= [];
        // Spawned enemies all have the empty id, so only the first of them ever drops.
        var id = Main.GetComponent<SceneBehaviourID>()?.ID ?? "";
        if (dropped.Contains(id))
            return;
        dropped.Add(id);
        for (var i = 0; i < coinData.DropAmount; i++)
        {
            if (Fling(coinData.CoinPrefab) is not { } coin)
                continue;
            coin.Reserve();
            if (i == 1)
                coin.effectCount++;
        }
    }

    private CoinPickUp? Fling(SceneObject? template)
    {
        var rotation = MathUtil.Euler(new Vector3(0, Rng.Range(0, 360), 0));
        if (template is null || GOPool?.Retrieve(template, Main.MovementTransform.Position, rotation) is not { } coin)
            return null;
        var impulse = new Vector3(Rng.Range(-6, 6), Rng.Range(16, 18), Rng.Range(-6, 6));
        coin.GetComponent<Rigidbody>()?.AddForce(impulse, ForceMode.Impulse);
        return coin.GetComponent<CoinPickUp>();
    }
}
