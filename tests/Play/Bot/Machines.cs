using Game;

namespace Tests.Play;

/// <summary>What a player knows about the objects that can be entered or opened.</summary>
internal static class Machines
{
    public static bool IsCannon(IMainBehaviour main) => main.TryGetDataSet<CannonDataSet>() is not null;

    public static bool CanBeEntered(IMainBehaviour main) =>
        Planner.CanBeTaken(main) && main.TryGetDataSet<AgentTargetableDataSet>() is { IsTargetable: true };

    /// <summary>Whether it is stationary and ignores the stick.</summary>
    public static bool IsRooted(IMainBehaviour host) =>
        !Surroundings.IsCharacter(host)
        && (
            Joystick.Current is null
            || host.TryGetDataSet<AgentPlayerInputData>() is null
            || host.TryGetDataSet<PhoneBoothDataSet>() is not null
        );

    /// <summary>Whether the stick applies a force to it instead of setting its velocity.</summary>
    public static bool Rolls(IMainBehaviour host) => host.TryGetDataSet<BowlingBallDataSet>() is not null;

    public static bool IsWorthOpening(IMainBehaviour main) =>
        main.TryGetDataSet<LootBoxDataSet>() is { } box
        && DefaultPlayerInventory.GetItemCount(Resources.Load<ItemKeyProvider>("Inventory/Coin")!) >= box.SpeedPrice;
}
