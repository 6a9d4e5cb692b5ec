/*
 * Checks that ProcessIterator.ProcessAll calls its processes in list order and that an iterator
 * placed in another's list runs all its own processes at that position, before the outer list goes
 * on.
 */
namespace Tests;

public sealed class ProcessIteratorTests : EngineTest
{
    [Fact]
    public void Nested_iterators_run_their_processes_depth_first_in_list_order()
    {
        var calls = new List<string>();
        var inner = Iterator(new Step("b", calls), new Step("c", calls));

        Iterator(new Step("a", calls), inner, new Step("d", calls)).ProcessAll();

        Assert.Equal(["a", "b", "c", "d"], calls);
    }

    private static ProcessIterator Iterator(params IIteratedProcess[] processes) =>
        Authored.With(new ProcessIterator(), "_iteratedProcesses", processes.ToList());

    private sealed class Step(string name, List<string> calls) : IIteratedProcess
    {
        public void OnIteratedProcess() => calls.Add(name);
    }
}
