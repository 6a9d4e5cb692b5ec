namespace Vantor;

/// <summary>The main of characters. It also stops when it is destroyed.</summary>
public class OrdynMain : TickingMain
{
    protected override void OnBeingDestroyed()
    {
        base.OnBeingDestroyed();
        StopIfNot();
    }
}
