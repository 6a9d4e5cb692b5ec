/*
 * Carries five strings with a custom analytics event, compared by value.
 */
namespace Game;

public record struct CustomAnalyticEventArgs(
    string Parameter1,
    string Parameter2,
    string Parameter3,
    string Parameter4,
    string Parameter5
);
