namespace Vantor;

/// <summary>An installed data set. The ID is its key or index as a string, or null for a single data set.</summary>
public record struct DataSetInfo(string? ID, IMBDataSet DataSet, bool IsDirect);
