namespace Vantor;

public static class MBDataSetExtensions
{
    /// <summary>Also registers an installed data set under a second type, usually an interface it implements.</summary>
    public static void BindField<TBinding>(this MBDataSet data, IMainBehaviour main)
        where TBinding : class
    {
        if (data.InstallType == DataSetInstallType.Single)
            MBDataSetRegistry<TBinding>.BindTo(main, data);
        else if (data.InstallType == DataSetInstallType.Key)
            MBDataSetDictionaryRegistry<TBinding>.BindTo(main, data, data.Key!);
        else
            Log.Error("Not supported.");
    }
}
