namespace Vantor;

/// <summary>Activates an object when it is retrieved from its pool and deactivates it when it is returned.</summary>
public sealed class SceneObjectActivationOperator(bool deactivateOnReturn, bool activateOnRetrieve)
    : GOPMembershipOperator
{
    public override void OnStartActive(SceneObject member) => OnRetrieve(member);

    public override void OnStartInactive(SceneObject member) => OnReturn(member);

    public override void OnRetrieve(SceneObject member)
    {
        if (activateOnRetrieve)
            member.SetActive(true);
    }

    public override void OnReturn(SceneObject member)
    {
        if (deactivateOnReturn)
            member.SetActive(false);
    }
}
