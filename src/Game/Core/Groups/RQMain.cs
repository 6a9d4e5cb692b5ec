namespace Game;

/// <summary>The main of what a level is made of. Whoever began it stops it: a main that is only destroyed leaves its states entered.</summary>
public class RQMain : TickingMain;
