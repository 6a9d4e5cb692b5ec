/*
 * Entering spawns the burst at this component's position and hides the blob, then calls Die and
 * raises the lose channel last, so lose listeners run only after Die has returned.
 */
namespace Game;

/// <summary>Hides the blob, shows its burst and raises the dead and lose channels. Exiting shows the blob again.</summary>
public sealed class BlobDeadState : MonoStateComponent
{
    private RQPlayerDataSet _playerCharacterData;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        // ShowBlob reads this field on enter and on exit, so it has to be set before the first
        // call.
        _playerCharacterData = Main.GetDataSet<RQPlayerDataSet>();
        if (_playerCharacterData.ExhaleFX is { } effect)
            GOPool?.Retrieve(effect, Transform.Position, Quaternion.Identity);
        ShowBlob(false);
        Main.GetDataSet<OrdynLivingDataSet>().Die();
        if (Main.GetDataSet<PlayerEventSignalDataSet>().LoseEvent is { } lost)
            lost.Raise();
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        ShowBlob(true);
    }

    private void ShowBlob(bool isShown)
    {
        if (Alive(_playerCharacterData.BlobParticle))
            _playerCharacterData.BlobParticle.SceneObject.SetActive(isShown);
    }
}
