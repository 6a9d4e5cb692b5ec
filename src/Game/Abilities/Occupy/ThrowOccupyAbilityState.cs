using System.Collections;

namespace Game;

/// <summary>
/// Throws a fragment of the mind at the target: a character becomes an ally, a level object is occupied.
/// </summary>
public sealed class ThrowOccupyAbilityState : OccupyAbilityState
{
    private const string PlayerTag = "Player";
    private const float Speed = 12;
    private const float ArrivalDistance = 0.1f;
    private const float RecoverySeconds = 0.4f;

    private SceneObject? _blob;

    /// <summary>True for the frame in which the target has the player's tags but is not converted yet.</summary>
    private bool _isConverting;

    protected override IEnumerator AbilityDefinitionRoutine()
    {
        if (LockedTarget is not { } target)
            yield break;
        var spine = BeginFlight(target);
        var position = MoveTransform.Position;
        _blob = Spawn(GeneralAbilityData.AbilityPrefab, position);
        while (LockedTarget is not null && Vector3.Distance(position, spine.Position) > ArrivalDistance)
        {
            position = MathUtil.MoveTowards(position, spine.Position, Speed * Time.Delta);
            _blob?.Transform.Position = position;
            // Test before the target moves, or a running target would never be reached at a low frame rate.
            if (position != spine.Position)
                yield return null;
        }
        if (LockedTarget is null)
            yield break;
        // An object changes sides by itself, and back when it is left.
        if (IsLiving(target))
        {
            target.MovementTransform.SceneObject.Tag = PlayerTag;
            target.AddTag(PlayerTag);
        }
        Despawn(ref _blob);
        _isConverting = true;
        yield return null;
        if (!TryFinishConversion())
            yield break;
        yield return Yielders.Get(RecoverySeconds);
    }

    protected override void OnFinishOrCancelAbility()
    {
        base.OnFinishOrCancelAbility();
        Despawn(ref _blob);
        TryFinishConversion();
    }

    private bool TryFinishConversion()
    {
        (var wasConverting, _isConverting) = (_isConverting, false);
        if (!wasConverting || LockedTarget is not { } target)
            return false;
        Convert(target);
        return true;
    }

    private static bool IsLiving(IMainBehaviour target) => target.ContainsTag("Living");

    private void Convert(IMainBehaviour target)
    {
        if (!IsLiving(target))
        {
            target.AddTag("Occupied");
            return;
        }
        Player.MindControlledList.Add(target);
        target.GetDataSet<MindControllableDataSet>().IsMindControlled = true;
    }
}
