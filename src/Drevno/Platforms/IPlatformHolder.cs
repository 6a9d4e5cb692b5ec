namespace Drevno;

/// <summary>Exposes the platform on its object, whatever its kind.</summary>
public sealed class IPlatformHolder : Component
{
    public IPlatform? Platform { get; private set; }

    protected override void WhenCreated() => Platform = GetComponent<IPlatform>();
}
