namespace Vantor;

/// <summary>Invokes a callback when it is applied to a main.</summary>
public sealed class RegisterableInstantEffect : PositionalEffectState
{
    public Action<RegisterableInstantEffect>? onEffect;

    protected override void OnMainEnter()
    {
        base.OnMainEnter();
        onEffect?.Invoke(this);
    }
}
