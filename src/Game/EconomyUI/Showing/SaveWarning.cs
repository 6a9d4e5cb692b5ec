namespace Game;

/// <summary>Shows a line for as long as progress can't be saved, and meanwhile tries again.</summary>
public sealed class SaveWarning : Component, IFrameTick
{
    private const double Interval = 2;

    /// <summary>Shown if another copy of the game was open at the start.</summary>
    [Serialized]
    private SceneObject _taken;

    /// <summary>Shown if saving fails for the whole run for any other reason.</summary>
    [Serialized]
    private SceneObject _unusable;

    /// <summary>Shown while files can't be written, but may be later.</summary>
    [Serialized]
    private SceneObject _failing;

    /// <summary>Makes room for the line.</summary>
    [Serialized]
    private SceneObject _hint;

    private double _nextTry;

    public void FrameTick()
    {
        if (SaveStore.IsFailing && Time.UnscaledNow >= _nextTry)
        {
            _nextTry = Time.UnscaledNow + Interval;
            SaveStore.Retry();
        }
        _taken.SetActive(DataFolder.IsTaken);
        _unusable.SetActive(SaveStore.IsFailingForGood && !DataFolder.IsTaken);
        _failing.SetActive(SaveStore.IsFailing && !SaveStore.IsFailingForGood);
        _hint.SetActive(!SaveStore.IsFailing);
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        FrameTick();
    }
}
