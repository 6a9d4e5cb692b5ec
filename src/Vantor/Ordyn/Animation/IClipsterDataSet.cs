namespace Vantor;

/// <summary>What plays a main's animations.</summary>
public interface IClipsterDataSet : IMBDataSet
{
    AnimationPlayer Clipster { get; }
}
