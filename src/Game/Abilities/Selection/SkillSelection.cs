/*
 * Treats two indexes kept in separate data sets of a main, the skill data and the style data under
 * "LocomotionStyle", as one value. Of copies both, and ApplyTo writes both, so skill and style
 * change together.
 */
namespace Game;

/// <summary>A character's selected skill and the locomotion style that goes with it.</summary>
public readonly record struct SkillSelection(int SkillIndex, int StyleIndex)
{
    public static SkillSelection Of(IMainBehaviour main) =>
        new(RQAttributes.GetSkillData(main).CurrentSkillIndex, StylesOf(main).CurrentLocomotionIndex);

    public static AgentLocomotionStyleUsageData StylesOf(IMainBehaviour main) =>
        main.GetDataSet<AgentLocomotionStyleUsageData>("LocomotionStyle");

    public void ApplyTo(IMainBehaviour main)
    {
        RQAttributes.GetSkillData(main).CurrentSkillIndex = SkillIndex;
        StylesOf(main).CurrentLocomotionIndex = StyleIndex;
    }
}
