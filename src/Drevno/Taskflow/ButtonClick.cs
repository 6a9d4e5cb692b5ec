/*
 * Finds a button when the task executes and listens for its click until the task stops. The click
 * handler sends the optional graph event and then ends the task with success. The button is
 * resolved once per execution, so a parameter that changes meanwhile has no effect on the wait.
 */
using Vantor;

namespace Drevno.Taskflow;

/// <summary>Waits for one click of a button, which is given directly or by a global variable.</summary>
[GraphInfo(category: "UI")]
public sealed class ButtonClick : ActionTask
{
    [Serialized]
    public GraphParameter<Button> Button = new();

    /// <summary>The graph event to send on the click; may be empty.</summary>
    [Serialized]
    public GraphParameter<string> OnClickEvent = new();

    [Serialized]
    public GraphParameter<BlackboardKey> BlackboardKey = new();

    [Serialized]
    public GraphParameter<SceneObjectCVK> ButtonSceneobjectCVK = new();

    [Serialized]
    public GraphParameter<ButtonCVK> ButtonCVK = new();

    private Button? button;

    protected override void OnExecute()
    {
        Log.Info($"Button value : {Button.Value}");
        button = FindButton();
        if (Alive(button))
            button.OnClick.AddListener(OnClick);
        else
            Fail("there is no button");
    }

    protected override void OnStop() => button?.OnClick.RemoveListener(OnClick);

    private Button? FindButton()
    {
        if (Button.Value is var direct && Alive(direct))
            return direct;
        var blackboard = GlobalBlackboardKeeper.Get(BlackboardKey.Value);
        // Without a ButtonCVK the scene object key is used, and its object must carry the Button.
        // A null at any link of the chain yields null, which fails the task.
        return ButtonCVK.IsUnset
            ? ButtonSceneobjectCVK.Value?.Get(blackboard)?.Value?.GetComponent<Button>()
            : ButtonCVK.Value?.Get(blackboard)?.Value;
    }

    private void OnClick()
    {
        if (OnClickEvent.Value is { Length: > 0 } name)
            Owner.SendEvent(name);
        EndAction(true);
    }
}
