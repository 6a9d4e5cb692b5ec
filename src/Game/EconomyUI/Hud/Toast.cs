namespace Game;

/// <summary>
/// Shows its object for a while whenever it is activated: it drifts, fades out and deactivates itself. It stays during a
/// pause.
/// </summary>
public sealed class Toast : Component, IFrameTick
{
    /// <summary>Seconds before the fade.</summary>
    [Serialized]
    private float _stay = 1.4f;

    /// <summary>Seconds that the fade takes.</summary>
    [Serialized]
    private float _fade = 0.2f;

    /// <summary>Units per second.</summary>
    [Serialized]
    private float _riseSpeed;

    [Serialized]
    private CanvasGroup _group;

    private float _age;

    public void FrameTick()
    {
        _age += Time.Delta;
        Rise(Time.Delta);
        _group.Alpha = 1 - (_age - _stay) / _fade;
        if (_age >= _stay + _fade)
            SceneObject.SetActive(false);
    }

    /// <summary>Shows this text for the full time, even if an earlier one is still visible.</summary>
    public void Show(string text)
    {
        SceneObject.GetComponent<Text>()!.Value = text;
        SceneObject.SetActive(false);
        SceneObject.SetActive(true);
    }

    protected override void WhenDisabled()
    {
        Rise(-_age);
        (_age, _group.Alpha) = (0, 1);
        base.WhenDisabled();
    }

    private void Rise(float seconds) =>
        ((RectTransform)Transform).AnchoredPosition += new Vector2(0, _riseSpeed * seconds);
}
