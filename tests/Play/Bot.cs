/*
 * Plays by setting the stick and two keys, with a decision about every 0.1 seconds. In a new scene
 * it first notes how all colliders stand, one decision later takes those that moved or have a
 * rigidbody as movers and builds a Way to the door, and from then on steers. Steering simulates a
 * short walk in several directions and takes the one that Worth rates highest. Buttons are handled
 * at each decision, even when there is no joystick.
 */
using Game;

namespace Tests;

/// <summary>
/// Plays like a person who sees a level for the first time: looks for a way to the door, keeps away from what hurts,
/// guesses where moving things will be, and steers the stick.
/// </summary>
public sealed class Bot : Component, IFrameTick
{
    private const float Reaction = 0.1f;
    private const float Foresight = 1.6f;
    private const float Step = 1 / 15f;
    private const float Sight = 14;
    private const float Width = 0.3f;
    private const float Caution = 0.12f;
    private const float ReadingTime = 1.5f;
    private const int Directions = 16;

    private readonly List<Mover> _movers = [];
    private readonly List<Mover> _near = [];
    /// <summary>
    /// Filled by LookRound and compared by FindWay one decision later.
    /// </summary>
    private readonly List<(Collider Collider, Vector3 Place, Quaternion Turn, Vector3 Size)> _firstLook = [];
    private Way? _way;
    private Scene? _scene;
    private float _wait;
    private float _speed;
    private float _reading;

    /// <summary>Sits down at the game, and stays from scene to scene.</summary>
    public static Bot Join()
    {
        var bot = new SceneObject("Bot").AddComponent<Bot>();
        Scenes.Keep(bot.SceneObject);
        return bot;
    }

    public static bool IsHarmful(Collider collider) =>
        collider.GetComponent<FlatDamagerState>() is not null
        || collider.GetComponent<RQOutLevelTriggerDamage>() is not null;

    public void FrameTick()
    {
        // Ends a key press made in an earlier frame; PressButtons only ever sets a key down.
        Input.Set(Key.Enter, false);
        Input.Set(Key.Escape, false);
        _wait -= Time.Delta;
        if (_wait > 0)
            return;
        // The time since the last decision, including the overshoot: if _wait has reached -0.02,
        // 0.12 seconds have passed.
        var seconds = Reaction - _wait;
        _wait = Reaction;
        PressButtons(seconds);
        if (Joystick.Current is null)
        {
            Input.LeftStick = Vector2.Zero;
            return;
        }
        if (Scenes.Active != _scene)
            LookRound();
        else if (_way is null)
            FindWay();
        else
            Steer(seconds);
    }

    /// <summary>Reads what stands on a button before it presses it.</summary>
    private void PressButtons(float seconds)
    {
        // Reading time adds up only while a usable button is found and starts again from 0 when
        // there is none.
        _reading = Scenes.FindComponent<Button>() is { IsInteractable: true } ? _reading + seconds : 0;
        if (_reading < ReadingTime)
            return;
        // Nothing is bought in the cave.
        var isInCave = Scenes.FindComponent<CaveSceneExitButton>() is not null;
        Input.Set(isInCave ? Key.Escape : Key.Enter, true);
        _reading = 0;
    }

    /// <summary>Remembers how everything stands, to see a moment later what has moved.</summary>
    private void LookRound()
    {
        (_scene, _way) = (Scenes.Active, null);
        _movers.Clear();
        _firstLook.Clear();
        foreach (var collider in Scenes.FindComponents<Collider>())
            _firstLook.Add(
                (collider, collider.Transform.Position, collider.Transform.Rotation, collider.Transform.LossyScale)
            );
    }

    private void FindWay()
    {
        var moving = new HashSet<Collider>();
        foreach (var (collider, place, turn, size) in _firstLook)
            if (
                collider.AttachedRigidbody is not null
                || (place, turn, size)
                    != (collider.Transform.Position, collider.Transform.Rotation, collider.Transform.LossyScale)
            )
                moving.Add(collider);
        var me = RQMainGroups.Player.SceneObject;
        // The player's own collider may be in the moving set that Way receives, but it must not
        // become a mover, or the bot would try to avoid itself.
        foreach (var collider in moving)
            if (collider.AttachedRigidbody?.SceneObject != me)
                _movers.Add(new Mover(collider));
        var flow = RQMainGroups.LevelFlowData!;
        var door = flow.EndDoorTrigger!.GetComponent<Collider>()!;
        _way = new Way(flow.EndAreaTrigger!.Transform.Position, door, me.Transform.Position.Y - Width, moving);
        // Worth multiplies this by seconds, so it serves as units per second. It is read once per
        // scene.
        _speed = RQMainGroups.Player.GetDataSet<OrdynNumericAttributeDataSet>("MoveSpeed").Current * Time.FixedDelta;
    }

    private void Steer(float seconds)
    {
        var place = RQMainGroups.Player.MovementTransform.Position;
        _near.Clear();
        foreach (var mover in _movers)
        {
            // Distant movers are watched as well, so that their observations have no gap when they
            // come within Sight.
            mover.Watch(seconds);
            if (Vector3.Distance(mover.Collider.ClosestPoint(place), place) < Sight)
                _near.Add(mover);
        }
        var best = Vector3.Zero;
        // Standing still is the choice to beat; a direction has to be strictly better.
        var most = Worth(place, best, keepsOn: true);
        // Sixteen directions 22.5 degrees apart, and as the last one the way's own direction from
        // here.
        for (var i = 0; i <= Directions; i++)
        {
            var direction =
                i == Directions
                    ? _way!.Ahead(place)
                    : Vector3.Transform(Vector3.UnitZ, MathUtil.Euler(0, i * 360f / Directions, 0));
            // Rated both as a lasting course and as a brief sidestep, so a dodge is not rejected
            // for where it would lead in the long run.
            var worth = Math.Max(Worth(place, direction, keepsOn: true), Worth(place, direction, keepsOn: false));
            if (worth > most)
                (best, most) = (direction, worth);
        }
        var eye = Camera.Main!.Transform;
        // Turns the world direction into stick axes. For a camera whose right is (1, 0, 0), the
        // cross product gives (0, 0, 1) as forward, level even if the camera looks down.
        Input.LeftStick = MathUtil.Normalized(
            new Vector2(Vector3.Dot(best, eye.Right), Vector3.Dot(best, Vector3.Cross(eye.Right, Vector3.UnitY)))
        );
    }

    /// <summary>What comes of going that way for a moment, and then on or towards the door.</summary>
    private float Worth(Vector3 place, Vector3 direction, bool keepsOn)
    {
        var way = 0f;
        for (var time = Step; time < Foresight; time += Step)
        {
            if (!keepsOn && time > 0.35f)
                direction = _way!.Ahead(place);
            var next = place + direction * (_speed * Step);
            var blocked = float.IsPositiveInfinity(_way!.From(next));
            foreach (var mover in _near)
            {
                if (mover.Distance(next, time) > Width + (mover.IsHarmfulMover ? Caution : 0))
                    continue;
                // Far below ordinary ratings, yet better the later the contact comes: -9800 after
                // 0.2 seconds, -9000 after 1. If every course gets hurt, the longest respite wins.
                if (mover.IsHarmfulMover)
                    return -10000 + time * 1000;
                // The loop goes on, because a harmful mover later in the list must still count.
                blocked = true;
            }
            // A blocked step costs time but no ground, so waiting for a gap can be rated too.
            if (!blocked)
                place = next;
            way += _way.From(place);
        }
        // Mostly the distance left at the end; the sum favors courses that get closer sooner.
        // Staying 10 away for 23 steps gives -10 - 230 / 15 * 0.2, about -13.1.
        return -_way!.From(place) - way * Step * 0.2f;
    }
}
