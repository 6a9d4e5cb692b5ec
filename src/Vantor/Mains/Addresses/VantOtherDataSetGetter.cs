namespace Vantor;

/// <summary>A getter that knows no main groups: their address means the context main.</summary>
public class VantOtherDataSetGetter<TDataSet> : VantDataSetGetter<TDataSet>
    where TDataSet : class
{
    protected override bool KnowsGroups => false;
}
