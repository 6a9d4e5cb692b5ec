namespace Game;

/// <summary>Opens the deck builder over the ability choice, for a video.</summary>
public sealed class ChangeSkillsRVButton : Component
{
    [Serialized]
    private Button _button;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        _button.OnClick.AddListener(() => RewardedVideoProxy.Instance!.ShowRV(OnVideoEnded, "RV_ChangeSkill"));
    }

    private void OnVideoEnded(bool wasWatched)
    {
        if (!wasWatched || CreateDeck.instance is not { } builder)
            return;
        builder.EnableCreateDeckOverlay(0);
        SceneObject.SetActive(false);
        builder.RVSuccess = true;
    }
}
