namespace Vantor;

/// <summary>Provides a main's animation player.</summary>
public interface IClipsterDataSet : IMBDataSet
{
    AnimationPlayer Clipster { get; }
}
