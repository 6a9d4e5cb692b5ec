namespace Vantor;

/// <summary>A getter that knows no main groups.</summary>
public class VantOtherDataSetGetter<TDataSet> : VantDataSetGetter<TDataSet>
    where TDataSet : class;
