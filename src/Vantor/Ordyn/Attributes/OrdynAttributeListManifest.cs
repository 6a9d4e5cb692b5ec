namespace Vantor;

/// <summary>Installs a main's attributes, each under its key.</summary>
public sealed class OrdynAttributeListManifest : OrdynGenericListManifest<OrdynNumericAttributeDataSet>;
