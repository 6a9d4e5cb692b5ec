/*
 * Gives a test player its movement, player and living data without the rest of a real character.
 * Text is the component entry, and Player embeds it in a complete object that stands still, since
 * its running state is an EmptyState.
 */
using Game;

namespace Tests;

/// <summary>The minimum data that the level flow needs on a player.</summary>
public sealed class ProbePlayerManifest : MBDataSetManifest
{
    /// <summary>The component as content names it.</summary>
    internal const string Text = """
        "ProbePlayerManifest": {
            "_movement": { "_moveTransform": ".", "_rigidbody": "." },
            "_player": { "_cannotBeKilledWillinglyTag": "Characters/Tags/CannotBeKilledWillingly" }
        }
        """;

    /// <summary>A stationary player.</summary>
    internal const string Player = $$"""
        "Player": { "components": {
            "Rigidbody": { "_useGravity": false },
            "SphereCollider": { "_radius": 0.3 },
            "EmptyState": {},
            "RQMain": {
                "_beginOnStart": true,
                "_running": ".",
                "_groupTags": ["Groups/Player"],
                "_tagList": ["Characters/Tags/ActualPlayer"]
            },
            {{Text}}
        } }
        """;

    [Serialized]
    private OrdynMovementDataSet _movement = new();

    [Serialized]
    private RQPlayerDataSet _player = new();

    [Serialized]
    private OrdynLivingDataSet _living = new();

    /// <summary>
    /// Installs the instances held by this component, after content has filled in _movement and
    /// _player. Text has no entry for _living, so that one keeps its defaults.
    /// </summary>
    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        InstallData(main, _movement);
        InstallData(main, _player);
        InstallData(main, _living);
    }
}
