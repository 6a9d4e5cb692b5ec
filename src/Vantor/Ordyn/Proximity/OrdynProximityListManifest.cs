namespace Vantor;

/// <summary>Installs a main's proximity data sets, each under its key.</summary>
public sealed class OrdynProximityListManifest : OrdynGenericListManifest<OrdynProximityDetectionDataSet>;
