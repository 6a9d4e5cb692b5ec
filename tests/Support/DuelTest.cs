using Game;

namespace Tests;

/// <summary>
/// One person uses one entry of <c>Characters/Arsenal</c> on another, who stays still and does not fight back.
/// </summary>
public abstract class DuelTest : FightTest
{
    private const string Sturdy = """
        "components": {
            "RQMain": { "_tagList": ["Characters/Tags/Enemy", "Characters/Tags/NormalEnemy", "Characters/Tags/Inhalable", "Characters/Tags/KeepsAbility"] },
            "AgentManifest": { "_lineOfSightDetectionData": { "_viewAngle": 0 } }
        }
        """;

    protected const float FullHealth = 1000;

    protected IMainBehaviour User { get; private set; }

    protected IMainBehaviour Target { get; private set; }

    /// <summary>The person who did not start as the host.</summary>
    protected IMainBehaviour Enemy { get; private set; }

    protected AbilityUsageDataSet Slot { get; private set; }

    /// <summary>Even entries are the player's, odd ones the enemies'.</summary>
    protected static List<Ability> Arsenal => RQAttributes.GetSkillData(Prepared("People/Guard")).Abilities;

    /// <summary>An ability template from outside the arsenal, used instead of the entry's own.</summary>
    protected Func<SceneObject>? Substitute { get; set; }

    protected float DamageDealt => FullHealth - Health(Target).Current;

    /// <summary>Runs until the frame in which the ability starts. It is used only once.</summary>
    protected void StartDuel(int entry, float? distance = null, params string[] others)
    {
        var (ability, isPlayer) = (Arsenal[entry], entry % 2 == 0);
        var (host, enemy) = isPlayer ? ("User", "Target") : ("Target", "User");
        // Diagonal, so that the user has to turn.
        var offset = new Vector2(0.8f, 0.6f) * (distance ?? ability.AbilityRange * 0.7f);
        // The bystander keeps the host from being the last level target, which would die immediately.
        Begin([
            Person("Guard", 0, 20, host, Sturdy),
            Person("Guard", offset.X, 20 + offset.Y, enemy, Sturdy),
            Person("Guard", -15, 55, "Bystander", Sturdy),
            .. others,
        ]);
        (User, Target, Enemy) = (Find("User"), Find("Target"), Find(enemy));
        Disarm(Target);
        Disarm(User);
        Health(Mind).SetAll(FullHealth, 0);
        Health(Target).SetAll(FullHealth, 0);
        Take(host);
        // Otherwise a mind whose host has self-destructed flies straight into the opponent.
        Disarm(Mind);
        RQAttributes.GetMoveSpeed(Target).SetAll(0, 0);
        var skills = RQAttributes.GetSkillData(User).Abilities;
        if (Substitute is not null)
            skills[entry] = skills[entry] with { AbilityPrefab = Substitute() };
        new SkillSelection(entry, entry / 2).ApplyTo(User);
        if (!isPlayer)
            User.GetDataSet<HittableDataSet>().NotifyAttack(new(Target, Position(Target)));

        Slot = User.GetDataSet<AbilityUsageDataSet>(ability.BodyType!.ID);
        Slot.GlobalCooldown = 0;
        RunUntil(() => Slot.IsBusyUsingAbility, 3);
        Slot.onGlobalCooldownChanged += (_, old, now) =>
        {
            if (now > old && now < 100)
                Slot.GlobalCooldown = float.MaxValue;
        };
    }

    private static IMainBehaviour Prepared(string template)
    {
        var main = Resources.Load<SceneObject>(template)!.GetComponent<RQMain>()!;
        main.PreparePrefabData();
        return main;
    }

    protected static void Disarm(IMainBehaviour main) =>
        RQAttributes.GetBaseBodyAbilityUsage(main).GlobalCooldown = RQAttributes
            .GetUpperBodyAbilityUsage(main)
            .GlobalCooldown = float.MaxValue;
}
