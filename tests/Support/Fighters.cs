/*
 * Create turns an inline template into a running fighter: it registers the text, instantiates it,
 * and then names, initializes, tags and begins the main in that order. Tests can then exercise
 * damage, death and revival without loading a character from the game's content.
 */
using Game;

namespace Tests;

/// <summary>Creates mains with all the data of a game character but no visuals.</summary>
internal static class Fighters
{
    /// <summary>Health 100, power 3, and a skill that deals 10.</summary>
    public static RQMain Create(string name, params string[] tags)
    {
        // Registered on each call, so no test has to prepare it. The children of the template are
        // the states of the OrdynLivingFSM on Life, which starts in Waking. The check that decides
        // on death is a component of Alive, and the main's living data refers to that same
        // component.
        Resources.AddText(
            "Test/Fighter",
            """
            { "template": {
                "components": {
                    "Rigidbody": { "_useGravity": false }, "SphereCollider": {}, "ConfigurableBlackboard": {},
                    "RQMain": { "_blackboard": ".", "_running": "./Life" },
                    "AgentManifest": {
                        "_movementData": { "_moveTransform": ".", "_rigidbody": "." },
                        "_livingData": { "_dyingCheck": "./Alive:AgentDefaultShouldDieCheck", "_livingTag": "Characters/Tags/Living" },
                        "_healthData": { "_baseMin": 0 }, "_power": { "_current": 3 },
                        "_skillAbilityData": { "_abilities": [{ "AbilityDamage": 10 }] }
                    }
                },
                "children": {
                    "Life": { "components": { "OrdynLivingFSM": {
                        "_initialState": "/Waking", "_alive": "/Alive", "_dying": "/Dying", "_dead": "/Dead", "_revive": "/Reviving"
                    } } },
                    "Waking": { "components": { "EmptyState": {} } },
                    "Alive": { "components": {
                        "LivingDyingCheckState": {}, "AgentDefaultShouldDieCheck": { "_healthAttributeKey": "Attributes/Health" }
                    } },
                    "Dying": { "components": {
                        "DyingStyleSelectionState": { "_defaultDyingState": ":NothingDyingState" }, "NothingDyingState": {}
                    } },
                    "Dead": { "components": { "AgentDeadState": { "_healthGK": "Attributes/Health" } } },
                    "Reviving": { "components": { "AgentReviveState": { "_healthAttributeKey": "Attributes/Health" } } }
                }
            } }
            """
        );
        // Each fighter is its own instance, so several can be created from the one template.
        var main = Instantiate(Resources.Load<SceneObject>("Test/Fighter")!).GetComponent<RQMain>()!;
        // Set before initialization, so that code which runs there already finds the final name.
        main.SceneObject.Name = name;
        main.InitializeIfNot();
        // The tags are added between the two calls, so they are in place when the main begins.
        foreach (var tag in tags)
            main.AddTag(tag);
        main.BeginIfNot();
        return main;
    }

    public static float Health(IMainBehaviour main) => RQAttributes.GetHealth(main).Current;
}
