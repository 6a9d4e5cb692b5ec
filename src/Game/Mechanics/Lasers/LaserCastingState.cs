/*
 * On first entry, collects the line renderers under the laser points with their authored widths.
 * Each static update then eases the widths and, while CanCastLaser is true, casts every beam and
 * redraws it. A beam that strikes a main calls the subclass's Hit, at most once per cooldown for
 * the whole obstacle.
 */
namespace Game;

/// <summary>Casts and draws an obstacle's beams. Subclasses decide when they are on and what a hit does.</summary>
public abstract class LaserCastingState : MonoStateComponent
{
    /// <summary>The drawn length of a beam that hits nothing.</summary>
    protected const float OpenLength = 200;

    [Serialized]
    private VantDataSetGetter<LaserObstacleDataSet> _laserObstacleDataSet = new();

    private readonly List<LaserPoint> LaserPointsList = [];
    private double _nextDamageTime;

    public bool CanCastLaser { get; protected set; }

    /// <summary>
    /// Usable only after OnBBMainEnter has fetched the data set, so subclasses call the base method
    /// first.
    /// </summary>
    protected LaserObstacleDataSet Laser => _laserObstacleDataSet.Data;

    protected abstract float Range { get; }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _laserObstacleDataSet.GetDataSet(Main);
        // Only once: on a later entry the lines may have faded.
        if (LaserPointsList.Count == 0)
            foreach (var point in Laser.LaserPointsGO.Transform.Children)
                if (point.GetComponent<LineRenderer>() is { } line)
                    LaserPointsList.Add(new(point, line, line.WidthMultiplier));
        this.OnStaticUpdate(s => s.UpdateBeams());
    }

    protected abstract void Hit(IMainBehaviour target);

    private void UpdateBeams()
    {
        // The share of the remaining distance covered in this update. At speed 5 and 0.02 s it is
        // 0.1, so a width of 1 fades to 0.9, then 0.81. The clamp keeps a long frame from
        // overshooting.
        var easing = Math.Clamp(Laser.LaserDissolveSpeed * Time.Delta, 0, 1);
        foreach (var (point, line, width) in LaserPointsList)
        {
            line.WidthMultiplier = MathUtil.Lerp(line.WidthMultiplier, CanCastLaser ? width : 0, easing);
            // Beams stop hitting as soon as they are switched off, while their lines fade out
            // where they were last drawn.
            if (CanCastLaser)
                Cast(point, line);
        }
    }

    private void Cast(Transform point, LineRenderer line)
    {
        var (origin, direction) = (point.Position, point.Forward);
        var isBlocked = Physics.Raycast(origin, direction, out var hit, Range, Laser.BlockLayerMask);
        line.SetPositions([origin, isBlocked ? hit.Point : origin + direction * OpenLength]);
        // The order matters: the hit is read only if the ray struck something. A wall without a
        // main returns here and does not use up the cooldown.
        if (!isBlocked || Time.Now <= _nextDamageTime || hit.Root!.GetComponent<IMainBehaviour>() is not { } target)
            return;
        _nextDamageTime = Time.Now + Laser.LaserDamageCooldown;
        Hit(target);
    }

    private readonly record struct LaserPoint(Transform Transform, LineRenderer LineRenderer, float LineWidth);
}
