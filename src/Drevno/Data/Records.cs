namespace Drevno;

public readonly record struct LevelIcon(Sprite? Icon, Color Color);

public readonly record struct CoinByLevelRange(int MinLevel, int MaxLevel, int Coin);

/// <summary><paramref name="Total"/> is the percentage of players shown for the level.</summary>
public readonly record struct LeaderboardUser(int Level, int UserCount, int Total);
