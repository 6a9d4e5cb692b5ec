namespace Bench;

internal static class Program
{
    private static void Main(string[] arguments)
    {
        if (arguments is [StartBench.EmptyWindow])
        {
            StartBench.OpenEmptyWindow();
            return;
        }
        DrawingBench.Print();
        StartBench.Print();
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
