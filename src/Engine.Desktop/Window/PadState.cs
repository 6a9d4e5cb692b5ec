namespace Engine.Desktop;

/// <summary>What a gamepad reports.</summary>
/// <param name="Buttons">One bit for each held <see cref="PadButton"/>.</param>
/// <param name="Stick">The left stick, with up and right positive.</param>
internal readonly record struct PadState(int Buttons, Vector2 Stick);
