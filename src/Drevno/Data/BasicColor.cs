/*
 * Keys the color dictionaries; values follow declaration order from 0.
 */
namespace Drevno;

public enum BasicColor
{
    Red,
    Green,
    Blue,
    Yellow,
    WarmYellow,
    Purple,
    DarkBlue,
    Orange,
    LightYellow,
    White,
    LightOrange,
    Black,
}
