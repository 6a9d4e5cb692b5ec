/*
 * Checks what a customization slot holds after two items are applied to it in turn. A wearer with
 * a small rig and one slot is spawned from inline JSON, each item is applied through a slot key,
 * and the scene is then searched for what remains. The four cases pair a plain or a skinned slot
 * with replacement on or off.
 */
namespace Tests;

public sealed class CustomizationTests : EngineTest
{
    [Theory]
    [InlineData("BasicCustomizationSlot", "", true)]
    [InlineData("BasicCustomizationSlot", "", false)]
    [InlineData(
        "SkinnedObjectCustomizationSlot",
        """, "_rootBoneTransform": "/Rig/Hips", "_rigParent": "/Rig" """,
        true
    )]
    [InlineData(
        "SkinnedObjectCustomizationSlot",
        """, "_rootBoneTransform": "/Rig/Hips", "_rigParent": "/Rig" """,
        false
    )]
    public void A_slot_shows_one_object_and_replaces_it_only_when_allowed(string slot, string fields, bool replaces)
    {
        // The fields text starts with its own comma because it is pasted directly after the
        // _autoReplace value. For the plain slot it is empty and the JSON stays valid.
        var wearer = InlineTemplate.Spawn(
            $$"""
            "components": { "CustomizationSlotHandler": { "_keySlotPairList": [{ "Key": "Galleries/Parts/Upgrades/Head", "Value": "./Slot" }] } },
            "children": {
                "Rig": { "children": { "Hips": { "children": { "Spine": {} } } } },
                "Slot": { "at": [0, 2, 0], "components": { "{{slot}}": { "_autoReplace": {{(
                replaces ? "true" : "false"
            )}} {{fields}} } } }
            }
            """
        );
        foreach (var name in (string[])["First", "Second"])
        {
            var item = InlineTemplate.Spawn(
                $$"""
                "components": { "CustomizationObject": { "_customizationKey": "Galleries/Parts/Upgrades/Hat" } },
                "children": { "Spine": {}, "{{name}}": { "components": { "SkinnedMeshRenderer": { "_bones": ["/Spine"] } } } }
                """
            );
            Resources
                .Load<SlotKey>("Galleries/Parts/Upgrades/Head")!
                .ApplyItemCustomizationToSlot(wearer.GetComponent<CustomizationSlotHandler>()!, item);
            // The spawned item is destroyed after use, so what the slot shows must not depend on
            // it.
            Destroy(item);
        }
        // Lets pending destruction take effect. Without this frame the scene search could still
        // find the spawned items.
        Clock.Frames(1);

        var mesh = Assert.Single(Scenes.FindComponents<SkinnedMeshRenderer>());
        Assert.StartsWith(replaces ? "Second" : "First", mesh.Name);
        // The mesh was bound to the item's own Spine. A skinned slot must point it to the bone of
        // that name in the wearer's rig, while a plain slot leaves it off that rig.
        Assert.Equal(fields != "", mesh.Bones[0] == wearer.Transform.Find("Rig/Hips/Spine"));
        Assert.Equal(
            new Vector3(0, 2, 0),
            Assert.Single(Scenes.FindComponents<CustomizationObject>()).Transform.Position
        );
    }
}
