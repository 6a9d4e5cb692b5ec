namespace Engine;

/// <summary>
/// Creates tweens and runs them after the frame's routines. A tween never completes inside the call that creates it.
/// </summary>
public static class Tweens
{
    private static readonly List<Tween> Running = [];

    private static readonly TweenValue Position = new(
        static target => new(((Transform)target).Position, 0),
        static (target, value) => ((Transform)target).Position = value.AsVector3()
    );

    private static readonly TweenValue LocalPosition = new(
        static target => new(((Transform)target).LocalPosition, 0),
        static (target, value) => ((Transform)target).LocalPosition = value.AsVector3()
    );

    private static readonly TweenValue AnchoredPosition = new(
        static target => new(((RectTransform)target).AnchoredPosition, 0, 0),
        static (target, value) => ((RectTransform)target).AnchoredPosition = value.AsVector2()
    );

    private static readonly TweenValue LocalScale = new(
        static target => new(((Transform)target).LocalScale, 0),
        static (target, value) => ((Transform)target).LocalScale = value.AsVector3()
    );

    private static readonly TweenValue GroupAlpha = new(
        static target => new(((CanvasGroup)target).Alpha),
        static (target, value) => ((CanvasGroup)target).Alpha = value.X
    );

    private static readonly TweenValue GraphicColor = new(
        static target => ((Graphic)target).Color.ToVector(),
        static (target, value) => ((Graphic)target).Color = new Color(value.X, value.Y, value.Z, value.W)
    );

    private static readonly TweenValue GraphicAlpha = new(
        static target => new(((Graphic)target).Color.A),
        static (target, value) => ((Graphic)target).Color = ((Graphic)target).Color.WithAlpha(value.X)
    );

    private static readonly TweenValue SourceVolume = new(
        static target => new(((AudioSource)target).Volume),
        static (target, value) => ((AudioSource)target).Volume = value.X
    );

    static Tweens() => Runtime.OnReset(Running.Clear);

    public static int Count => Running.Count;

    public static Tween Move(Transform target, Vector3 to, float duration) =>
        Value(target, Position, new(to, 0), duration);

    public static Tween MoveLocal(Transform target, Vector3 to, float duration) =>
        Value(target, LocalPosition, new(to, 0), duration);

    public static Tween MoveAnchored(RectTransform target, Vector2 to, float duration) =>
        Value(target, AnchoredPosition, new(to, 0, 0), duration);

    public static Tween Scale(Transform target, Vector3 to, float duration) =>
        Value(target, LocalScale, new(to, 0), duration);

    /// <summary>Rotates along the shortest arc.</summary>
    public static Tween Rotate(Transform target, Quaternion to, float duration) =>
        Start(new RotationTween(target, MathUtil.Valid(to), isLocal: false, duration));

    public static Tween RotateLocal(Transform target, Quaternion to, float duration) =>
        Start(new RotationTween(target, MathUtil.Valid(to), isLocal: true, duration));

    /// <summary>Adds Euler angles to the rotation it starts from; they may exceed 180 degrees.</summary>
    public static Tween Spin(Transform target, Vector3 byDegrees, float duration) =>
        Start(new SpinTween(target, byDegrees, duration));

    public static Tween Fade(CanvasGroup target, float alpha, float duration) =>
        Value(target, GroupAlpha, new(alpha), duration);

    /// <summary>Changes only the alpha.</summary>
    public static Tween Fade(Graphic target, float alpha, float duration) =>
        Value(target, GraphicAlpha, new(alpha), duration);

    public static Tween Color(Graphic target, Color to, float duration) =>
        Value(target, GraphicColor, to.ToVector(), duration);

    public static Tween Volume(AudioSource target, float volume, float duration) =>
        Value(target, SourceVolume, new(volume), duration);

    /// <summary>Tweens any float; the tween ends with its target, if it has one.</summary>
    public static Tween Float(EngineObject? target, float from, float to, float duration, Action<float> onUpdate) =>
        Start(new FloatTween(target, from, to, duration, onUpdate));

    /// <summary>Invokes a callback after a delay.</summary>
    public static Tween Later(EngineObject? target, float delay, Action call) =>
        Float(target, 0, 1, delay, static _ => { }).OnDone(call);

    public static Sequence Sequence(EngineObject? target = null)
    {
        var sequence = new Sequence(target);
        Running.Add(sequence);
        return sequence;
    }

    /// <summary>Stops all tweens on a target.</summary>
    public static void StopAll(EngineObject target)
    {
        foreach (var tween in Running)
            tween.StopOn(target);
    }

    /// <summary>Transfers a tween to the sequence that runs it from now on.</summary>
    internal static void Release(Tween tween) => Running.Remove(tween);

    internal static void Advance()
    {
        var count = Running.Count;
        for (var i = 0; i < count && i < Running.Count; i++)
        {
            var tween = Running[i];
            if (!tween.IsRunning)
                continue;
            try
            {
                tween.Advance();
            }
            catch (Exception error)
            {
                Log.Error(error, tween.Target);
                tween.Stop();
            }
        }
        Running.RemoveAll(static tween => !tween.IsRunning);
    }

    private static Tween Value(EngineObject target, TweenValue value, Vector4 goal, float duration) =>
        Start(new ValueTween(target, value, goal, duration));

    private static Tween Start(Tween tween)
    {
        Running.Add(tween);
        return tween;
    }
}
