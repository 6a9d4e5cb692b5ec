namespace Vantor;

/// <summary>Gives a main its attributes, each under its id.</summary>
public sealed class OrdynAttributeListManifest : OrdynGenericListManifest<OrdynNumericAttributeDataSet>;
