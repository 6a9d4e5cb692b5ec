namespace Game;

/// <summary>Lets the number keys press the buttons below its object, in order, while nothing covers them.</summary>
public sealed class ChoiceKeys : Component, IFrameTick
{
    public void FrameTick()
    {
        for (var i = 0; i < Transform.ChildCount; i++)
            if (
                Input.WasPressed(Key.D1 + i)
                && Transform.Children[i].GetComponent<Button>() is { } button
                && Focus.IsReachable(button)
            )
                button.Click();
    }
}
