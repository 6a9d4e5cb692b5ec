namespace Game;

/// <summary>Saves a numbered screenshot in the working folder whenever P is pressed.</summary>
public sealed class RQTaker : Component, IFrameTick
{
    private int _index;

    public void FrameTick()
    {
        if (!Input.WasPressed(Key.P))
            return;
        Screen.TakeScreenshot($"Screenshot{_index++}.png");
        Log.Info("ss taken");
    }
}
