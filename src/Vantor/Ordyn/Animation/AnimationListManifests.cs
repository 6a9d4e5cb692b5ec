/*
 * Closes the generic list manifest over concrete animation data sets, giving each kind of list a
 * type of its own; the last two hold the same element type but remain distinct types.
 */
namespace Vantor;

public sealed class OrdynAnimationListManifest : OrdynGenericListManifest<OrdynAnimationDataSet<ClipTransition>>;

public sealed class OrdynLinearAnimationListManifest : OrdynGenericListManifest<OrdynLinearAnimationDataSet>;

public sealed class OrdynMixer2DAnimationListManifest : OrdynGenericListManifest<OrdynMixer2DAnimationDataSet>;

public sealed class OrdynAnimPlayListManifest : OrdynGenericListManifest<OrdynAnimPlayDataSet>;

public sealed class OrdynPlayDataListManifest : OrdynGenericListManifest<OrdynAnimPlayDataSet>;
