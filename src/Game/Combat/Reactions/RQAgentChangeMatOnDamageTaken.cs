using System.Collections;

namespace Game;

/// <summary>Flashes a character's skin when it takes damage. A flash ends on time even if the state exits.</summary>
public sealed class RQAgentChangeMatOnDamageTaken : HealthReactionState
{
    /// <summary>Seconds after the last hit.</summary>
    [Serialized]
    private float _matChangeBackDelay;

    [Serialized]
    private Material _skinChangeMaterial;

    [Serialized]
    private string _rendererTag = "Skin";

    private MaterialOverrides? _flashing;

    protected override void WhenDisabled()
    {
        EndFlash();
        base.WhenDisabled();
    }

    protected override void OnHealthChanged(float old, float now)
    {
        if (now >= old)
            return;
        EndFlash();
        StartRoutine(Flash());
    }

    private IEnumerator Flash()
    {
        _flashing = Main.GetDataSet<CharacterDataSet>().HumanoidCharacterInstance?.Materials;
        _flashing?.Push(this, _skinChangeMaterial, _rendererTag);
        yield return Yielders.Get(_matChangeBackDelay);
        EndFlash();
    }

    private void EndFlash()
    {
        StopAllRoutines();
        _flashing?.Remove(this);
        _flashing = null;
    }
}
