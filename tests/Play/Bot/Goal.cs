namespace Tests.Play;

internal enum Errand
{
    Door,
    Coin,
    Key,

    /// <summary>Take a person as a host or an ally, or fight it from a host.</summary>
    Person,

    /// <summary>Enter a machine or a plant.</summary>
    Thing,
    LootBox,

    /// <summary>Step into a trigger to see whether it opens the way.</summary>
    Switch,

    /// <summary>Go as near to the door as the ground reaches.</summary>
    Frontier,
}

/// <summary>Somewhere to go, and why.</summary>
internal readonly record struct Goal(Errand Errand, Transform Subject, IMainBehaviour? Main = null)
{
    public Vector3 Position =>
        Main is { } main && Errand != Errand.LootBox ? main.MovementTransform.Position : Subject.Position;

    public override string ToString() =>
        $"{Errand} {Subject?.Name}"
        + (Main?.TryGetDataSet<OrdynNumericAttributeDataSet>("Health") is { } health ? $" [{health.Current:0}]" : "");
}
