namespace Bench;

internal static class Program
{
    private static void Main()
    {
        CopyBench.Print();
        RoutineBench.Print();
        VariableBench.Print();
        FoundationBench.Print();
        PhysicsBench.Print();
        BlackboardBench.Print();
        EventBench.Print();
        FieldBench.Print();
    }
}
