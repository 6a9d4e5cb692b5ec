namespace Vantor;

/// <summary>Calls whoever has put a callback into it when a main meets it.</summary>
public sealed class RegisterableInstantEffect : PositionalEffectState
{
    public Action<RegisterableInstantEffect>? onEffect;

    protected override void OnMainEnter()
    {
        base.OnMainEnter();
        onEffect?.Invoke(this);
    }
}
