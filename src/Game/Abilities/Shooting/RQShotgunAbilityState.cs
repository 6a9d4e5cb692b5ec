namespace Game;

/// <summary>At its moment, fires a horizontal fan of pellets and finishes the ability.</summary>
public sealed class RQShotgunAbilityState : BaseOrdynMomentActionState
{
    [Serialized]
    private SceneObject _projectilePrefab;

    /// <summary>Width of the fan in degrees. Start and step are whole degrees, so the fan may be lopsided.</summary>
    [Serialized]
    private int _shootAngle;

    [Serialized]
    private int _projectileCount;

    protected override void OnMomentAction()
    {
        var ability = Main.GetDataSet<OrdynGeneralAbilityDataSet>();
        var user = ability.AbilityUser;
        var (first, step) = (-(_shootAngle / 2), _projectileCount > 1 ? _shootAngle / (_projectileCount - 1) : 0);
        if (VDebug.LogsEnabled)
            VDebug.Log($"init angle is : {first}", this);
        for (var i = 0; i < _projectileCount; i++)
        {
            var rotation = MathUtil.Euler(0, user.MovementTransform.EulerAngles.Y + first + i * step, 0);
            var pellet = GOPool!
                .Retrieve(_projectilePrefab, user.Muzzle().Position, rotation)!
                .GetComponent<ProjectileMover>()!;
            (pellet.Owner, pellet.Applier) = (user, Main);
        }
        ability.CheckoutAbilityFinished();
    }
}
