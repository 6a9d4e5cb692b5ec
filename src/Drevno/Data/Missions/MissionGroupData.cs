/*
 * Bundles missions, in array order, with an optional icon.
 */
namespace Drevno;

public sealed class MissionGroupData : DataAsset
{
    [Serialized]
    public Sprite? GroupIcon;

    [Serialized]
    public MissionData[] Missions = [];
}
