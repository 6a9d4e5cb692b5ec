namespace Tests.Play;

/// <summary>Holds the stick in a random direction for a random time, and now and then presses one of the level's keys.</summary>
internal sealed class Fumbler(Random random)
{
    private static readonly Key[] Keys = [Key.E, Key.Space, Key.Space, Key.D1, Key.D2];

    private double _nextTurn;
    private Vector2 _stick;

    public void Decide()
    {
        if (Time.Now >= _nextTurn)
        {
            _nextTurn = Time.Now + 0.1 + 3 * Math.Pow(random.NextDouble(), 2);
            var (sin, cos) = MathF.SinCos(random.NextSingle() * MathF.Tau);
            _stick = random.Next(10) == 0 ? Vector2.Zero : new Vector2(sin, cos);
        }
        Input.LeftStick = _stick;
        if (random.Next(20) == 0)
            Bot.Press(Keys[random.Next(Keys.Length)]);
    }
}
