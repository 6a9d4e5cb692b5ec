using Engine.Desktop;

namespace Tests;

public sealed class GamepadTests
{
    [Theory]
    [InlineData(0.15f, 0)]
    [InlineData(0.16f, 0.0118f)]
    [InlineData(0.575f, 0.5f)]
    [InlineData(-1, -1)]
    public void Stick_moves_smoothly_from_the_edge_of_its_dead_zone_to_its_end(float position, float expected) =>
        Assert.Equal(expected, InputReader.WithoutDeadZone(new Vector2(0, position)).Y, 4);
}
