namespace Engine;

/// <summary>A chain of bones that curls, sways, trails behind its root and stretches its tip to a target.</summary>
public sealed class Tail : IK
{
    private const float DroopSeconds = 0.7f;

    /// <summary>From root to tip, at least two; they may be nested or siblings.</summary>
    [Serialized]
    private List<Transform> _bones = [];

    /// <summary>When set, it is drawn through the bones.</summary>
    [Serialized]
    private LineRenderer? _line;

    /// <summary>Degrees that the whole chain bends about this object's X axis at a curling of 1.</summary>
    [Serialized]
    private float _curlAngle = 120;

    /// <summary>Meters that the tip sways at an amount of 1.</summary>
    [Serialized]
    private float _sway = 0.15f;

    /// <summary>Sways per second.</summary>
    [Serialized]
    private float _swayFrequency = 0.7f;

    /// <summary>Seconds that the tip trails behind at an amount of 1.</summary>
    [Serialized]
    private float _lag = 0.12f;

    private Vector3[] _animated = [];
    private Vector3[] _points = [];
    private Vector3[] _trailing = [];
    private Quaternion[] _rotations = [];
    private float _phase;
    private float _limpness;
    private bool _isTrailing;

    [field: Serialized]
    public Transform? Target { get; set; }

    /// <summary>How much of the swaying and trailing shows, 0 to 1; at 0 the tip is exactly at its target.</summary>
    [field: Serialized]
    public float Amount { get; set; } = 1;

    /// <summary>How far the chain follows its target, 0 to 1.</summary>
    [field: Serialized]
    public float IKBlend { get; set; } = 1;

    /// <summary>Multiplier of the curl angle; 0 keeps the animated shape.</summary>
    [field: Serialized]
    public float Curling { get; set; }

    /// <summary>Its bones are not part of the ragdoll.</summary>
    private protected override bool SolvesWhileLimp => true;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        var count = _bones.Count;
        (_animated, _points, _trailing) = (new Vector3[count], new Vector3[count], new Vector3[count]);
        _rotations = new Quaternion[count];
        _phase = Rng.Range(0, MathF.Tau);
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        _isTrailing = false;
    }

    private protected override void Solve()
    {
        if (_bones.Count < 2)
            return;
        for (var i = 0; i < _bones.Count; i++)
            (_animated[i], _rotations[i]) = (_bones[i].Position, _bones[i].Rotation);
        Curl();
        if (Alive(Target))
            Reach(Target.Position);
        Droop();
        Sway();
        PoseBones();
        _line?.SetPositions(_points);
    }

    private void Curl()
    {
        _points[0] = _animated[0];
        for (var i = 1; i < _points.Length; i++)
        {
            var bend = MathUtil.AngleAxis(Curling * _curlAngle * Along(i), Transform.Right);
            _points[i] = _points[i - 1] + Vector3.Transform(_animated[i] - _animated[i - 1], bend);
        }
    }

    /// <summary>Offsets the points with a quadratic falloff toward the root, which keeps the root's direction.</summary>
    private void Reach(Vector3 target)
    {
        var offset = (target - _points[^1]) * IKBlend;
        for (var i = 1; i < _points.Length; i++)
            _points[i] += offset * (Along(i) * Along(i));
    }

    /// <summary>While the character is a ragdoll, the chain sinks to the height of its root.</summary>
    private void Droop()
    {
        _limpness = MathUtil.MoveTowards(_limpness, IsLimp ? 1 : 0, Time.Delta / DroopSeconds);
        for (var i = 1; i < _points.Length; i++)
            _points[i].Y = MathUtil.Lerp(_points[i].Y, _points[0].Y, _limpness);
    }

    private void Sway()
    {
        _phase = (_phase + Time.Delta * AnimationSpeed * (1 - _limpness) * _swayFrequency * MathF.Tau) % MathF.Tau;
        for (var i = 1; i < _points.Length; i++)
        {
            var along = Along(i);
            var angle = _phase - along * 4;
            var wave = Transform.TransformDirection(new Vector3(MathF.Sin(angle), 0, MathF.Cos(angle)));
            var goal = _points[i] + wave * (_sway * along);
            var follow = _isTrailing && _lag > 0 ? 1 - MathF.Exp(-Time.Delta / (_lag * along)) : 1;
            _trailing[i] = Vector3.Lerp(_trailing[i], goal, follow);
            _points[i] = Vector3.Lerp(_animated[i], Vector3.Lerp(_points[i], _trailing[i], Amount), Weight);
        }
        _isTrailing = true;
    }

    private void PoseBones()
    {
        foreach (var bone in _bones)
            Record(bone);
        for (var i = 0; i < _bones.Count; i++)
        {
            var next = Math.Min(i + 1, _bones.Count - 1);
            var bend = MathUtil.FromTo(_animated[next] - _animated[next - 1], _points[next] - _points[next - 1]);
            _bones[i].SetPositionAndRotation(_points[i], bend * _rotations[i]);
        }
    }

    private float Along(int index) => index / (_points.Length - 1f);
}
