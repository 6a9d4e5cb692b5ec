/*
 * Plays the animation and sound from the main's StabAbilityDataSet, which must therefore be
 * installed, and launches all thorns in one frame around a point one unit above the user. The
 * routine then waits briefly before it ends; with an amount of zero only the effects and the wait
 * remain.
 */
using System.Collections;

namespace Game;

/// <summary>Throws a burst of thorns in random horizontal directions. It needs no target.</summary>
public sealed class CactusThornAbilityState : ArrowLaunchAbilityState
{
    private const float StartRadius = 0.5f;
    private const float Seconds = 0.2f;

    [Serialized]
    private SceneObject? _windEffect;

    /// <summary>Carries an <see cref="ArrowMove"/>.</summary>
    [Serialized]
    private SceneObject _thornProjectile;

    [Serialized]
    private int _projectileAmount = 10;

    protected override IEnumerator AbilityDefinitionRoutine()
    {
        var data = Main.GetDataSet<StabAbilityDataSet>();
        PlayAnimation(data.AbilityAnimPlay);
        data.AudioSource.PlayOneShot(data.Clip);
        var center = CurrentAbilityUser.MovementTransform.Position + Vector3.UnitY;
        Spawn(_windEffect, center);
        for (var i = 0; i < _projectileAmount; i++)
        {
            // One yaw turns both the start offset and the thorn, so each starts 0.5 from the
            // centre at the same height.
            var yaw = MathUtil.Euler(0, Rng.Range(0, 360), 0);
            LaunchArrow(_thornProjectile, center + Vector3.Transform(Vector3.UnitZ * StartRadius, yaw), yaw).target =
                null;
        }
        yield return Yielders.Get(Seconds);
    }
}
