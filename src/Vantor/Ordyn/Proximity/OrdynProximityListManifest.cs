namespace Vantor;

/// <summary>Gives a main its proximity data sets, each under its key.</summary>
public sealed class OrdynProximityListManifest : OrdynGenericListManifest<OrdynProximityDetectionDataSet>;
