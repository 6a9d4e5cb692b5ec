/*
 * Checks two ways in which a scene object senses people: view cones that collect visible targets,
 * and a sphere that redirects enemies who enter it. Each test builds a small scene from JSON with
 * Begin, lets it run, and then reads the cone's target list or the enemy's position.
 */
using Game;

namespace Tests;

public sealed class ConeTests : FightTest
{
    [Theory]
    [InlineData("FieldOfView", 1, 1, 0)]
    [InlineData("AgentFOW", 1, 1, 1)]
    [InlineData("FieldOfView", 0, 0, 0)]
    [InlineData("AgentFOW", 0, 0, 0)]
    public void Cone_finds_the_player_and_only_the_latching_one_keeps_it(
        string type,
        int raysPerDegree,
        int inView,
        int afterLeaving
    )
    {
        var enable = type == "AgentFOW" ? """ "EnableFOW": true, """ : "";
        Begin(
            $$"""
            "Cone": { "at": [0, 0.3, 4], "turn": [0, 180, 0], "components": { "{{type}}": {
                {{enable}} "viewRadius": 6, "viewAngle": 60, "meshResolution": {{raysPerDegree}}, "targetMask": "Player", "obstacleMask": "Default"
            } } }
            """
        );
        var cone = Scenes.FindComponent<RayFanCone>()!;
        Run(0.2f);
        Assert.Equal(inView, cone.visibleTargets.Count);

        // Nine units sideways is more than the view radius of 6, so the player is out of reach
        // whatever the angle.
        Mind.MovementTransform.Position += new Vector3(9, 0, 0);
        Run(0.2f);
        Assert.Equal(afterLeaving, cone.visibleTargets.Count);
    }

    [Fact]
    public void Chasing_enemy_that_enters_a_redirecting_sphere_runs_to_its_point_instead()
    {
        Begin(
            Person("Guard", 0, 20),
            """
            "Lure": { "at": [0, 0, 16], "components": {
                "ConfigurableBlackboard": {}, "RQMain": { "_blackboard": ".", "_running": "." },
                "RunningGameModeMainBehaviourSGMB": { "_main": ".", "_enterMode": "GameModeGreet", "_exitMode": "GameModeFinalize" },
                "OverlapSphereDestinationSetterState": {
                    "_damageApplicableMainTags": ["Characters/Tags/Enemy"], "_radius": 2, "_layerMask": "Enemy", "_destinationPoints": ["./Point"]
                }
            }, "children": { "Point": { "at": [8, 0, 0] } } }
            """
        );
        var guard = Find("Guard");
        // The reported attack makes the guard chase the mind. His way from z = 20 leads through
        // the sphere around z = 16.
        guard.GetDataSet<HittableDataSet>().NotifyAttack(new(Mind, Position(Mind)));

        Run(5);

        // The point is a child of the lure, so its local (8, 0, 0) lies at (8, 0, 16) in the
        // world.
        Assert.InRange(Vector3.Distance(new Vector3(8, 0, 16), Position(guard)), 0, 2);
    }
}
