using System.Collections;

namespace Game;

/// <summary>Steps a bar from 0 to 1 while its button is held; the first step comes one interval after the press.</summary>
public sealed class ScrollWithButton : Component
{
    [Serialized]
    private Slider? Target;

    /// <summary>Steps in the opposite direction.</summary>
    [Serialized]
    private Button? TheOtherButton;

    /// <summary>Fraction of the bar per step.</summary>
    [Serialized]
    private float Step = 0.1f;

    /// <summary>Seconds between steps.</summary>
    [Serialized]
    private float HoldFrequency = 0.1f;

    public void OnPointerDown(bool increment)
    {
        StopAllRoutines();
        StartRoutine(IncrementDecrementSequence(increment));
    }

    public void OnPointerUp() => StopAllRoutines();

    public void Increment() => TryStep(true);

    public void Decrement() => TryStep(false);

    private IEnumerator IncrementDecrementSequence(bool increment)
    {
        do yield return Yielders.Get(HoldFrequency);
        while (TryStep(increment));
    }

    private bool TryStep(bool increment)
    {
        if (!Alive(Target) || !Alive(TheOtherButton))
        {
            Log.Error("Setup ScrollbarIncrementer first!", this);
            return false;
        }
        Target.Value = Math.Clamp(Target.Value + (increment ? Step : -Step), 0, 1);
        GetComponent<Button>()?.Interactable = Target.Value != (increment ? 1 : 0);
        TheOtherButton.Interactable = true;
        return true;
    }
}
