/*
 * Checks after which level the review prompt appears and that an answer holds across a relaunch.
 * Complete finishes a level without playing it: it writes the progress variable, raises the
 * counted event and runs half a second for the sheet to appear.
 */
namespace Tests;

public sealed class ReviewPromptTests : MenuTest
{
    [Theory]
    [InlineData(3)]
    [InlineData(5)]
    public void Only_the_fourth_level_prompts_for_a_review(int level)
    {
        Begin(level);
        Complete(level);
        Assert.Empty(Reachable("Review/Sheet/Yes"));
    }

    [Theory]
    [InlineData("Yes", true)]
    [InlineData("No", false)]
    public void Either_answer_is_final_and_only_a_yes_opens_the_store_dialog(string answer, bool opensDialog)
    {
        Begin(4);
        Complete(4);
        ClickFirst("Review/Sheet/" + answer);
        Assert.Equal(opensDialog, Scenes.FindComponent<ServiceDialog>() is not null);

        Launch();
        Complete(4);
        Assert.Empty(Reachable("Review/Sheet/Yes"));
    }

    private static void Complete(int completedLevel)
    {
        // The stored index is zero-based: level 4 is written as 3.
        GameRun.Variable<intCVK, int>("Progress/CompletedLevelIndex", "Progress/Blackboard").Value = completedLevel - 1;
        GameRun.Raise("LevelLoop/Counted");
        GameRun.Run(0.5f);
    }
}
