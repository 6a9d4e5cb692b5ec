namespace Vantor;

/// <summary>A getter without group support: a group address resolves to the context main.</summary>
public class VantOtherDataSetGetter<TDataSet> : VantDataSetGetter<TDataSet>
    where TDataSet : class
{
    protected override bool KnowsGroups => false;
}
