namespace Vantor;

public interface IObjectFactory<out T>
{
    T Create();
}

public abstract class ObjectFactory<T> : DataAsset, IObjectFactory<T>
{
    public abstract T Create();
}

/// <summary>
/// Creates a separate detection with the authored settings for each user. The caller must initialize it.
/// </summary>
public abstract class FrameDetectionFactory : ObjectFactory<IFrameHitDetection>;

public abstract class FrameDetectionFactory<TShape> : FrameDetectionFactory
    where TShape : BaseFrameHitDetection, new()
{
    [Serialized]
    private TShape _frameHitDetection = new();

    public override IFrameHitDetection Create() => Copier.CopyValue(_frameHitDetection);
}

public sealed class BoxFrameHitDetectionFactory : FrameDetectionFactory<BoxFrameHitDetection>;

public sealed class SphereFrameHitDetectionFactory : FrameDetectionFactory<SphereFrameHitDetection>;

public sealed class ConeFrameHitDetectionFactory : FrameDetectionFactory<ConeFrameHitDetection>;
