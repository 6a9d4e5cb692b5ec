namespace Engine;

/// <summary>
/// Marks a field as authored: content sets it by its exact name, and copies and saves include it. All other fields get
/// their initial values in every copy.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SerializedAttribute : Attribute;
