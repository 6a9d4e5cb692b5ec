namespace Engine;

/// <summary>Marks a field as authored: content fills it by its exact name, copies carry it, saves store it. All other fields start anew in every copy.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SerializedAttribute : Attribute;
