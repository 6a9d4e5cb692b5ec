/*
 * Checks two text readers: the tables that map keys to display text, and the compact strings that
 * pack typed values and flags between bars. Each test builds one awkward input holding valid and
 * malformed entries together, then reads it back.
 */
namespace Tests;

public sealed class TextTests : EngineTest
{
    [Fact]
    public void Text_tables_merge_by_column_and_skip_incomplete_rows()
    {
        // Columns are found by header, so their order may differ between tables. " Hi " is
        // trimmed, HELLO keeps its first value despite the later "other", and HALF, which has no
        // value, reads back as its own key.
        TD.Install([
            new TextAsset("\uFEFFKeys, ,Values\r\nHELLO,x, Hi \r\nHALF\r\nLEVEL,,Level\r\n"),
            new TextAsset("Values,Keys\nStage,STAGE\nother,HELLO"),
        ]);
        Assert.Equal(["Hi", "Level", "Stage", "HALF"], [TD.Get("HELLO"), TDS.Level, TDS.Stage, TD.Get("HALF")]);
    }

    [Fact]
    public void Typed_values_and_flags_are_parsed_from_one_string()
    {
        var text = string.Join(
            '|',
            StringRead.ConstructInt("hp", 3),
            StringRead.ConstructFloat("speed", 2.5f),
            StringRead.ConstructInt("mp", 7),
            StringRead.ConstructBool("on", true),
            "flag*fast|i*broken=x|flag*big"
        );
        Assert.StartsWith("i*hp=3|f*speed=2.5", text);

        StringRead.GetAllInts(text, out var names, out var values);
        Assert.Equal(["hp", "mp"], names);
        Assert.Equal([3, 7], values);
        Assert.True(StringRead.GetInt(text, "i*mp", out var mp));
        Assert.True(StringRead.GetFloat(text, "f*speed", out var speed));
        Assert.True(StringRead.GetAllBools(text)["on"]);
        Assert.Equal((7, 2.5f), (mp, speed));
        // The lookup needs the type prefix: "i*mp" finds 7, while "mp" alone finds nothing.
        Assert.False(StringRead.GetInt(text, "mp", out _));
        Assert.Equal(["fast", "big"], StringRead.GetFlags(text));
    }
}
