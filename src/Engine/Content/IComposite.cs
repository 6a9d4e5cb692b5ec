namespace Engine;

/// <summary>Runs the composites that its authored fields name. The content check reports one that contains itself.</summary>
public interface IComposite
{
    /// <summary>Composites that it runs although no field references them.</summary>
    IEnumerable<IComposite> ImplicitChildren => [];
}
