/*
 * Steps through the normal enemy group, picks the closest one that has both the Enemy and
 * Targetable tags, and turns the object toward it. Entering first resets the desired look rotation
 * to the current one, so the object holds still until something is in range.
 */
namespace Game;

/// <summary>Aims an object that the player cannot steer at the nearest living enemy.</summary>
public sealed class FaceNearestEnemyState : CharacterMovementState
{
    [Serialized]
    private float _range = 14;

    /// <summary>Fraction of the remaining angle per second.</summary>
    [Serialized]
    private float _turnRate = 7;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        MovementData.DesiredLookRotation = MovementData.MoveTransform.Rotation;
    }

    protected override void Step()
    {
        if (RQMainGroups.NormalEnemyGroup is not { } enemies)
            return;
        // Starting from _range makes it the cut-off: with 14, an enemy at exactly 14 isn't picked.
        var (nearest, nearestDistance) = ((IMainBehaviour?)null, _range);
        foreach (var enemy in enemies.MainList)
        {
            var distance = Vector3.Distance(enemy.MovePosition(), MovementData.MoveTransform.Position);
            if (distance < nearestDistance && enemy.ContainsTag("Enemy") && enemy.ContainsTag("Targetable"))
                (nearest, nearestDistance) = (enemy, distance);
        }
        if (nearest is not null)
            MovementData.TurnToward(nearest.MovePosition(), Time.Delta * _turnRate);
    }
}
