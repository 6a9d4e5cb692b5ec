namespace Game;

/// <summary>Keeps the collected gate keys, and shows an icon on the HUD for each until it is used.</summary>
public sealed class RQLevelFlowKeyCollectHandling : MonoStateComponent
{
    private const float GrownScale = 3;
    private const float ScaleDuration = 0.7f;
    private const float FlightDuration = 1;

    /// <summary>Where the icons come to rest.</summary>
    [Serialized]
    private RectTransform _keyMoveTarget;

    [Serialized]
    private SceneObject _keyUiPrefab;

    /// <summary>Holds the icons, and nothing else.</summary>
    [Serialized]
    private SceneObject _keyUiParent;

    [Serialized]
    private EventSignalContainer _keyUsedEvent;

    private CollectedDataSet _collectedData;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _collectedData = Main.GetDataSet<CollectedDataSet>();
        this.Subscribe(_collectedData.KeyCollectedEvent, (s, key) => s.Collect(key));
        this.Subscribe(_keyUsedEvent, s => s.RemoveOldestIcon());
    }

    private void Collect(SceneObject key)
    {
        _collectedData.CollectedGateKeys.Add(key);
        var icon = Instantiate(_keyUiPrefab, _keyUiParent.Transform).Transform;
        icon.Position = new Vector3(Screen.Width / 2, Screen.Height / 2, 0);
        Tweens
            .Sequence(icon)
            .Append(Tweens.Scale(icon, new Vector3(GrownScale), ScaleDuration))
            .Append(Tweens.Move(icon, _keyMoveTarget.Position, FlightDuration))
            .Join(Tweens.Scale(icon, Vector3.One, ScaleDuration));
    }

    private void RemoveOldestIcon()
    {
        foreach (var icon in _keyUiParent.Transform.Children)
        {
            // Two keys may be used in one frame.
            if (icon.SceneObject.IsDestroyPending)
                continue;
            Destroy(icon.SceneObject);
            return;
        }
    }
}
