/*
 * Passes the concrete type to the registries, so that a subclass gets typed lookups and installs
 * without code of its own. Installing as single replaces the main's previous data set, as array
 * appends, and as dictionary adds under a key. The Get overloads throw when nothing is installed,
 * while GlobalSingle returns null.
 */
namespace Vantor;

/// <summary>A data set that can install itself on a main.</summary>
public abstract class MBDataSet<TDataSet> : MBDataSet
    where TDataSet : MBDataSet<TDataSet>
{
    public static TDataSet? GlobalSingle => MBDataSetRegistry<TDataSet>.GetGlobalData();

    /// <summary>
    /// Holds as long as a subclass names itself as TDataSet; naming a sibling class compiles but
    /// throws here.
    /// </summary>
    private TDataSet Self => (TDataSet)this;

    public static TDataSet GetGlobalKeyed(string key) => MBDataSetDictionaryRegistry<TDataSet>.GetGlobalData(key);

    public static TDataSet Get(IMainBehaviour mainBehaviour) => MBDataSetRegistry<TDataSet>.Get(mainBehaviour);

    public static TDataSet Get(IMainBehaviour mainBehaviour, int i) =>
        MBDataSetArrayRegistry<TDataSet>.Get(mainBehaviour, i);

    public static TDataSet Get(IMainBehaviour mainBehaviour, string key) =>
        MBDataSetDictionaryRegistry<TDataSet>.Get(mainBehaviour, key);

    public override void InstallToMain(IMainBehaviour main) => MBDataSetRegistry<TDataSet>.AddData(main, Self);

    public override void DictionaryInstallToMain(IMainBehaviour main, string key) =>
        MBDataSetDictionaryRegistry<TDataSet>.AddOrCreate(main, key, Self);

    public override void ArrayInstallToMain(IMainBehaviour main) =>
        MBDataSetArrayRegistry<TDataSet>.AddOrCreate(main, Self);
}
