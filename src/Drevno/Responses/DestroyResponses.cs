/*
 * Removes what the object touches, on trigger or collision contact, by destroying the scene object
 * that holds the other collider.
 */
namespace Drevno;

/// <summary>Destroys the other collider's object.</summary>
public sealed class T_Destroy : BaseTriggerResponse
{
    public override void OnResponse(Collider interaction) => Destroy(interaction.SceneObject);
}

/// <inheritdoc cref="T_Destroy"/>
public sealed class C_Destroy : BaseCollisionResponse
{
    public override void OnResponse(Contact interaction) => Destroy(interaction.Other.SceneObject);
}
