namespace Vantor;

/// <summary>A minimal CSV parser. Cells cannot contain commas.</summary>
internal sealed class Table
{
    private readonly string[][] _rows;

    public Table(string text) =>
        _rows = [
            .. text.TrimStart('\uFEFF').Split('\n').Select(line => line.Split(',', StringSplitOptions.TrimEntries)),
        ];

    /// <summary>
    /// Reads the columns of all assets, concatenating those with the same name. Missing cells are null so that rows
    /// stay aligned.
    /// </summary>
    public static List<ColumnToValuesInfo> ReadColumns(IEnumerable<TextAsset> texts)
    {
        var columns = new List<ColumnToValuesInfo>();
        foreach (var text in texts)
            new Table(text.Text).AddTo(columns);
        return columns;
    }

    /// <summary>Returns, in order, the rows that have both a key and a value.</summary>
    public static IEnumerable<StringStringPair> ReadPairs(
        List<ColumnToValuesInfo> columns,
        string keyColumn,
        string valueColumn
    )
    {
        var keys = columns.Find(column => column.ColumnName == keyColumn)?.ColumnData ?? [];
        var values = columns.Find(column => column.ColumnName == valueColumn)?.ColumnData ?? [];
        return from row in keys.Zip(values)
            where !string.IsNullOrEmpty(row.First) && row.Second is not null
            select new StringStringPair { Key = row.First, Value = row.Second };
    }

    private void AddTo(List<ColumnToValuesInfo> columns)
    {
        for (var i = 0; i < _rows[0].Length; i++)
        {
            var name = _rows[0][i];
            if (name == "")
                continue;
            var column = columns.Find(known => known.ColumnName == name);
            if (column is null)
                columns.Add(column = new ColumnToValuesInfo { ColumnName = name });
            column.ColumnData.AddRange(_rows.Skip(1).Select(row => row.ElementAtOrDefault(i)));
        }
    }
}

internal sealed class ColumnToValuesInfo
{
    public string ColumnName = "";
    public List<string?> ColumnData = [];
}
