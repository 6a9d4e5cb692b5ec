namespace Vantor;

/// <summary>One installed data set: its key or index as text, null for a single one.</summary>
public record struct DataSetInfo(string? ID, IMBDataSet DataSet, bool IsDirect);
