namespace Game;

/// <summary>The main of level entities. The caller that begins it must stop it: destroying it exits no states.</summary>
public class RQMain : TickingMain;
