using Xunit.Runner.InProc.SystemConsole;

namespace Tests;

/// <summary>Runs the tests, or the bot when the first argument is "bot".</summary>
internal static class Program
{
    private static int Main(string[] arguments) =>
        arguments is ["bot", .. var rest]
            ? Play.BotCommand.Run(rest)
            : ConsoleRunner.Run(arguments).GetAwaiter().GetResult();
}
