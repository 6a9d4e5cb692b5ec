namespace Vantor;

/// <summary>Detects the start of a touch or a click. Its owner calls <see cref="Update"/> every frame.</summary>
public sealed class TouchDownInput
{
    private bool _wasTouching;

    public event Action? onTouchDown;

    /// <summary>True from the update in which a touch began until the next one.</summary>
    public bool IsTouchdown { get; private set; }

    public void Update()
    {
        var isTouching = Input.Touches.Count > 0 || Input.IsDown(MouseButton.Left);
        (IsTouchdown, _wasTouching) = (isTouching && !_wasTouching, isTouching);
        if (IsTouchdown)
            onTouchDown?.Invoke();
    }
}
