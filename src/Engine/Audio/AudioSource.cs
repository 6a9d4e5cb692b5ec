namespace Engine;

/// <summary>Plays sounds from its place.</summary>
public sealed class AudioSource : Component;
