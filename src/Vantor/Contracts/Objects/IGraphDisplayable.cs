namespace Vantor;

/// <summary>Provides an ID for display in tools.</summary>
public interface IGraphDisplayable
{
    string DisplayID { get; }
}
