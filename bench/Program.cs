namespace Bench;

internal static class Program
{
    private static void Main()
    {
        CopyBench.Print();
        RoutineBench.Print();
        VariableBench.Print();
        FoundationBench.Print();
        var physicsStep = PhysicsBench.Print();
        MainBench.Print(physicsStep);
        BlackboardBench.Print();
        EventBench.Print();
        FieldBench.Print();
    }
}
