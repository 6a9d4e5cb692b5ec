namespace Tests.Play;

/// <summary>
/// Holds the stick in one direction for a random time, mostly ahead, and now and then presses one of the level's keys.
/// </summary>
internal sealed class Fumbler(Random random)
{
    private static readonly Key[] Keys = [Key.E, Key.Space, Key.Space, Key.D1, Key.D2];

    private double _nextTurn;
    private Vector2 _stick;

    public void Decide()
    {
        if (Time.Now >= _nextTurn)
        {
            _nextTurn = Time.Now + 0.1 + 4 * random.NextDouble();
            _stick = new Vector2(random.Next(-1, 2), random.Next(4) == 0 ? random.Next(-1, 1) : 1);
        }
        Input.LeftStick = _stick;
        if (random.Next(20) == 0)
            Bot.Press(Keys[random.Next(Keys.Length)]);
    }
}
