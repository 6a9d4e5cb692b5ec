/*
 * Covers components that act for the colliders of a larger object. CharacterBodyPart makes a bone
 * count as its character and relays the return to the pool, and ColliderHandler suspends
 * collisions with chosen colliders. The body part tests compare recorded events in order, while
 * the handler test lets the physics run and checks where the ball ends up.
 */
namespace Tests;

public sealed class ColliderHandlerTests : DetectionTest
{
    [Fact]
    public void Body_part_is_detected_as_its_character_only_while_its_colliders_are_enabled()
    {
        // The character has no colliders of its own, so only the sphere on the bone can set off
        // the trigger.
        var character = Visitor("Character", colliders: 0);
        var bone = new SceneObject("Bone", character.Transform);
        bone.AddComponent<SphereCollider>();
        var part = Authored.With(bone.AddComponent<CharacterBodyPart>(), "_tagList", new List<string> { "Head" });
        part.SetInitialOwner(character);
        part.Pointed = character.Transform;
        // The part has to collect the colliders on its object first, as these are what the calls
        // below switch off and on.
        part.InsertCollidersOnObject();
        part.onDisableColliders += _ => Record("off");
        part.onEnableColliders += _ => Record("on");
        Trigger.onArgTriggerEnter += args =>
            Record($"{args.CollidedMain!.Name} {args.OtherCollider.GetPointedRootTransform().Name}");

        part.DisableColliders();
        Move(character, Vector3.Zero);
        AssertEvents("off");

        // The bone is already inside the trigger, so enabling its collider is what raises the
        // enter event. Both names must be the character's, not the bone's.
        part.EnableColliders();
        Clock.Frames(3);
        AssertEvents("on, Character Character");
        Assert.Equal(["Head"], part.Tags);
    }

    [Fact]
    public void Body_part_relays_the_pool_return_once_and_its_own_destruction()
    {
        Resources.AddText(
            "Test/Pooled",
            """
            { "template": {
                "components": { "GOPoolMember": {} },
                "children": { "Bone": { "components": { "CharacterBodyPart": { "_poolMember": "/" } } } }
            } }
            """
        );
        var character = PointerModelSceneObjectPool.MainInstance.Retrieve(Resources.Load<SceneObject>("Test/Pooled")!)!;
        ISceneObjectBeing part = character.GetComponentInChildren<CharacterBodyPart>()!;
        part.onReturnPool += _ => Record("first");
        part.onReturnPool += _ => Record("second");
        part.onAnyDispose += _ => Record("dispose");
        part.onDestroy += _ => Record("destroy");

        character.GetComponent<ISceneObjectPoolMember>()!.ReturnPool();
        // The return raises dispose once and ahead of the return handlers, which then run once
        // each in the order they were added.
        AssertEvents("dispose, first, second");

        // Destroying the pooled part later raises destroy and then dispose again, but no further
        // return events.
        Destroy(part.SceneObject);
        Clock.Frames(1);
        AssertEvents("destroy, dispose");
    }

    [Fact]
    public void Handler_falls_through_an_ignored_floor_until_the_ignores_are_restored()
    {
        var floor = InlineTemplate
            .Spawn(""" "components": { "BoxCollider": {} } """, Outside)
            .GetComponent<Collider>()!;
        var destroyed = new SceneObject("Destroyed").AddComponent<BoxCollider>();
        var ball = InlineTemplate.Spawn(
            """ "components": { "SphereCollider": {}, "Rigidbody": {}, "ColliderHandler": {} } """,
            Outside.AddY(1.2f)
        );
        var (handler, body) = (ball.GetComponent<ColliderHandler>()!, ball.GetComponent<Rigidbody>()!);
        handler.InsertCollidersOnObject();

        handler.AddIgnoredColliders([destroyed, floor]);
        // The ignored collider disappears while the handler still lists it, so the later restore
        // has to cope with an entry whose object is gone.
        Destroy(destroyed.SceneObject);
        Clock.Run(1, 0.02f);
        // The ball starts at 1.2 above the floor, so a position below -1 means that it fell
        // through.
        Assert.True(body.Position.Y < -1);

        // Collisions are restored before the ball is put back. Its velocity is reset too, or it
        // would start with the speed gained in the first fall.
        handler.RestoreCurrentIgnores();
        (body.Position, body.Velocity) = (Outside.AddY(1.2f), Vector3.Zero);
        Clock.Run(1, 0.02f);
        Assert.Equal(1, body.Position.Y, 0.1);
    }
}
