namespace Vantor;

/// <summary>A condition that observes a main between <see cref="Begin"/> and <see cref="End"/>.</summary>
public interface IContinuousCondition
{
    void Begin(IMainBehaviour? main);

    void End();

    bool Evaluate();
}
