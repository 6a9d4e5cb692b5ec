namespace Game;

public static class RQHelper
{
    /// <summary>Turns an item ID such as "Name=Laser,Level=03" into "Laser_3".</summary>
    public static string GetAbilityEventID(string abilityItemID)
    {
        var pairs = abilityItemID.Split(',');
        return $"{pairs[0].Split('=')[1]}_{int.Parse(pairs[1].Split('=')[1])}";
    }
}
