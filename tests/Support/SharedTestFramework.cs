using System.IO;
using System.Reflection;
using System.Threading;
using System.Threading.Tasks;
using Xunit.Sdk;
using Xunit.v3;

namespace Tests;

/// <summary>
/// Lets several processes share one run: each case is run by the first process that claims it. A claim is a file in the
/// folder TEST_CLAIMS, and holds how many tests passed and failed. Without that variable, the process runs all cases.
/// </summary>
public sealed class SharedTestFramework : XunitTestFramework
{
    protected override ITestFrameworkExecutor CreateExecutor(Assembly assembly) =>
        Environment.GetEnvironmentVariable("TEST_CLAIMS") is { } folder
            ? new Executor(new XunitTestAssembly(assembly, configFilePath: null), folder)
            : base.CreateExecutor(assembly);

    private sealed class Executor(IXunitTestAssembly assembly, string folder) : XunitTestFrameworkExecutor(assembly)
    {
        public override async ValueTask RunTestCases(
            IReadOnlyCollection<IXunitTestCase> testCases,
            IMessageSink executionMessageSink,
            ITestFrameworkExecutionOptions executionOptions,
            CancellationToken cancellationToken
        ) =>
            await new Runner(folder).Run(
                TestAssembly,
                testCases,
                executionMessageSink,
                executionOptions,
                cancellationToken
            );
    }

    private sealed class Runner(string folder) : XunitTestAssemblyRunner
    {
        /// <summary>
        /// Returns each case on its own, the longest first, so that no process is left with one at the end: slow tests,
        /// and among them those that are not one of a theory's many.
        /// </summary>
        protected override List<(IXunitTestCollection Collection, List<IXunitTestCase> TestCases)> OrderTestCollections(
            XunitTestAssemblyRunnerContext ctxt
        ) =>
            [
                .. from collection in base.OrderTestCollections(ctxt)
                from testCase in collection.TestCases
                orderby IsSlow(testCase) descending, testCase.TestMethod.Parameters.Count > 0
                select (collection.Collection, new List<IXunitTestCase> { testCase }),
            ];

        protected override async ValueTask<RunSummary> RunTestCollection(
            XunitTestAssemblyRunnerContext ctxt,
            IXunitTestCollection testCollection,
            IReadOnlyCollection<IXunitTestCase> testCases
        )
        {
            var testCase = testCases.Single();
            var claim = Path.Combine(folder, testCase.UniqueID);
            // Until its result is known, a case counts as failed, in case it crashes the process.
            if (!TryCreate(claim, $"0 1 {testCase.TestCaseDisplayName}\n"))
                return default;
            var summary = await base.RunTestCollection(ctxt, testCollection, testCases);
            var passed = summary.Total - summary.Failed - summary.Skipped - summary.NotRun;
            File.WriteAllText(claim, $"{passed} {summary.Failed}\n");
            return summary;
        }

        private static bool IsSlow(IXunitTestCase testCase) =>
            testCase.Traits.TryGetValue("Speed", out var speeds) && speeds.Contains("Slow");

        private static bool TryCreate(string path, string text)
        {
            if (File.Exists(path))
                return false;
            try
            {
                using var file = new StreamWriter(new FileStream(path, FileMode.CreateNew));
                file.Write(text);
                return true;
            }
            catch (IOException) when (File.Exists(path))
            {
                return false;
            }
        }
    }
}
