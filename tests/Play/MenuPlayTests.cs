namespace Tests.Play;

public sealed class MenuPlayTests : EngineTest
{
    /// <summary>On demand for longer: "./bot --menus 10 --seeds 20 7".</summary>
    [Theory]
    [InlineData(9)]
    [InlineData(11)]
    public void No_input_on_the_start_page_opens_two_screens_or_freezes_the_game(int seed) =>
        Assert.Null(MenuPlay.Run("Levels/21FirstSteps", seed, minutes: 2));
}
