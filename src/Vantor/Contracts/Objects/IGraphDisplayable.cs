namespace Vantor;

/// <summary>Has an id to show in overviews.</summary>
public interface IGraphDisplayable
{
    string DisplayID { get; }
}
