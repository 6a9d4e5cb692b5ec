using Game;

namespace Tests;

public sealed class AbilityTests : DuelTest
{
    [Theory]
    [InlineData(0, 10)]
    [InlineData(1, 16)]
    [InlineData(2, 10)]
    [InlineData(3, 10)]
    [InlineData(4, 7)]
    [InlineData(5, 5)]
    [InlineData(7, 2 * 4)] // At this distance two pellets of the fan hit.
    [InlineData(8, 22)]
    [InlineData(9, 10)]
    [InlineData(10, 14)]
    [InlineData(11, 5 * 4)] // Five burns before the cut.
    [InlineData(13, 12)]
    [InlineData(14, 8)]
    [InlineData(17, 15)]
    [InlineData(18, 20)]
    [InlineData(20, 20)]
    public void One_use_deals_its_damage_after_a_warning_and_three_times_as_much_for_the_player(
        int ability,
        float damage
    )
    {
        StartDuel(2 * ability + 1);
        Run(0.5f);
        Assert.Equal(0, DamageDealt);
        Run(4);
        Assert.Equal(damage, DamageDealt, 0.01);
        Assert.False(Slot.IsBusyUsingAbility);

        Runtime.Reset();
        StartDuel(2 * ability);
        Run(4);
        Assert.Equal(3 * damage, DamageDealt, 0.01);
        Assert.Equal(FullHealth, Health(User).Current);
    }
}
