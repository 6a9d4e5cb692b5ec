namespace Vantor;

/// <summary>A condition that watches a main between begin and end.</summary>
public interface IContinuousCondition
{
    void Begin(IMainBehaviour? main);

    void End();

    bool Evaluate();
}
