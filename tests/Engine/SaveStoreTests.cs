/*
 * Tests how saved values survive round trips, crashes, full disks, blocked or damaged files and a
 * second running copy of the game. `Save` and `Load` each open a new `SaveStore` on the same file,
 * so what `Load` returns has come from disk and not from an earlier instance. Failures are staged
 * through the static hook `SaveStore.Create`, which supplies the stream to write to, or by holding
 * files open without sharing. `HoldLock` plays the other copy, and `DataFolder.Claim` is what
 * notices it.
 */
using System.IO;
using System.Threading;

namespace Tests;

public sealed class SaveStoreTests : EngineTest
{
    /// <summary>
    /// This name and `Path` hide the `System.IO` classes inside the test class, which is why those
    /// are written out in full below.
    /// </summary>
    private const string File = "Progress/player.save";

    private static readonly string Path = System.IO.Path.Combine(Application.DataPath, File);

    public SaveStoreTests()
    {
        TestFiles.Forget();
    }

    [Fact]
    public void Strings_and_numbers_survive_a_round_trip()
    {
        var store = new SaveStore(File);
        // Holds line breaks, quotes, a comma, braces, a backslash and characters beyond ASCII, and
        // serves as both key and value.
        const string odd = "two\nlines, \"quoted\", {braces},\r\u2028 ü 😀 \\";
        store.Set(odd, odd);
        store.Set("lowest", int.MinValue);
        store.Set("empty", "");
        Assert.True(store.Save());

        var read = new SaveStore(File);
        Assert.Equal(odd, read.GetText(odd));
        Assert.Equal(int.MinValue, read.GetInt("lowest"));
        Assert.True(read.Has("empty"));
        Assert.Equal(7, read.GetInt("never set", 7));
        // Asking for a number where text is stored gives the fallback, just as a missing key does.
        Assert.Equal(7, read.GetInt(odd, 7));
    }

    [Fact]
    public void Crash_at_any_point_while_saving_leaves_the_old_file_or_the_new_one()
    {
        Save("old", 1);
        // The new file is about as long as the old one, so the last cuts exceed its length. The
        // writes then succeed in full and the crash comes at the flush instead.
        var size = new FileInfo(Path).Length + 40;
        for (var cut = 0; cut <= size; cut++)
        {
            SaveStore.Create = path => new CutStream(path, cut);
            Assert.Throws<Killed>(() => Save("new", 2));
            Assert.Equal(("old", 1), Load());
        }
        // Puts the normal `SaveStore.Create` back; with `CutStream`, whose flush throws, the next
        // save could not succeed.
        Runtime.Reset();
        Save("new", 2);
        Assert.Equal(("new", 2), Load());
    }

    [Fact]
    public void Full_disk_logs_an_error_and_keeps_the_old_file()
    {
        Save("old", 1);
        SaveStore.Create = _ => throw new IOException("No space left");
        var store = new SaveStore(File);
        store.Set("text", "new");
        Assert.False(store.Save());
        Assert.Contains("No space left", Assert.Single(ExpectedErrors()));
        Assert.Equal(("old", 1), Load());
    }

    [Fact]
    public void Old_file_that_another_program_blocks_for_a_moment_is_still_replaced()
    {
        SaveStore.Create = path =>
        {
            // A folder in its place blocks the file on every system.
            Directory.CreateDirectory(Path);
            // The folder disappears after 30 ms on another thread, so the save has to keep trying
            // to replace the file while this one waits.
            new Thread(() =>
            {
                Thread.Sleep(30);
                Directory.Delete(Path);
            }).Start();
            return new FileStream(path, FileMode.Create);
        };
        Save("new", 2);
        Assert.Equal(("new", 2), Load());
    }

    [Fact]
    public void File_that_could_not_be_read_is_never_overwritten()
    {
        Save("old", 40);
        using (new FileStream(Path, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            Assert.False(new SaveStore(File).Has("text"));
            Assert.False(new SaveStore(File).Save());
        }
        // The file is free again, but the refusal to write outlasts both the lock and the instance
        // that met it. A store that read nothing would otherwise replace good data with an empty
        // file.
        Assert.False(new SaveStore(File).Save());
        Assert.Contains("could not be read", Assert.Single(ExpectedErrors()));
        Assert.Equal(("old", 40), Load());
    }

    [Fact]
    public void File_that_became_unreadable_does_not_keep_others_from_being_retried()
    {
        Save("old", 1);
        var create = SaveStore.Create;
        SaveStore.Create = _ => throw new IOException("No space left");
        Save("new", 2);
        // Opening a store while the file is locked marks that file as unreadable, on top of the
        // failed save still waiting for a retry.
        using (new FileStream(Path, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            _ = new SaveStore(File);
        var other = new SaveStore("other");
        other.Set("text", "new");
        Assert.False(other.Save());
        // One error each for the failed save, the unreadable file and the failed save of "other".
        Assert.Equal(3, ExpectedErrors().Length);

        SaveStore.Create = create;
        SaveStore.Retry();
        Assert.Equal("new", new SaveStore("other").GetText("text"));
    }

    [Fact]
    public void Second_copy_of_the_game_never_writes_even_after_the_first_has_quit()
    {
        Save("old", 1);
        using (HoldLock())
            DataFolder.Claim();
        // The lock is free by now, but the outcome of `Claim` stands, so saving still fails.
        Assert.False(new SaveStore(File).Save());
        Assert.Contains("another copy", Assert.Single(Log.Lines).Text);
        Assert.Equal(("old", 1), Load());
    }

    [Fact]
    public void Data_folder_that_can_only_be_read_is_not_mistaken_for_a_second_copy()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Only there, a running program can be read but not written.");
        // Linux refuses to open a running program for writing, so a lock file that links to this
        // process fails to open for a reason other than another copy's lock.
        System.IO.File.CreateSymbolicLink(
            System.IO.Path.Combine(Application.DataPath, "lock"),
            Environment.ProcessPath!
        );
        DataFolder.Claim();
        Assert.True(DataFolder.IsUnavailable);
        Assert.False(DataFolder.IsTaken);
    }

    [Fact]
    public void Copy_started_while_the_last_one_is_still_closing_saves_as_usual()
    {
        Save("old", 1);
        var last = HoldLock();
        // Releases the lock from another thread after 100 ms, so `Claim` must wait for a while
        // before it concludes that a second copy is running.
        using var closing = new System.Threading.Timer(_ => last.Dispose(), null, 100, Timeout.Infinite);
        DataFolder.Claim();
        Save("new", 2);
        Assert.Equal(("new", 2), Load());
    }

    [Fact]
    public void Symbolic_link_in_place_of_the_temporary_file_is_not_followed()
    {
        Save("old", 1);
        var victim = Path + ".victim";
        System.IO.File.WriteAllText(victim, "precious");
        System.IO.File.Delete(Path + ".new");
        // Saving writes to this path first. If it wrote through the link, the victim would end up
        // holding the save data.
        System.IO.File.CreateSymbolicLink(Path + ".new", victim);
        Save("new", 2);
        Assert.Equal("precious", System.IO.File.ReadAllText(victim));
        Assert.Equal(("new", 2), Load());
    }

    [Fact]
    public void Corrupt_file_loses_only_the_damaged_entries()
    {
        var store = new SaveStore(File);
        for (var i = 0; i < 20; i++)
            store.Set("entry" + i, i);
        store.Save();
        var original = System.IO.File.ReadAllBytes(Path);

        for (var offset = 0; offset < original.Length; offset++)
        {
            // Cutting the file may cost the unfinished line, and one complete line is allowed to
            // hold no entry. A prefix with 5 line feeds must therefore give at least 4 entries.
            Assert.True(CountIntact(original[..offset]) >= CountLines(original.AsSpan(0, offset)) - 1);
            var corrupted = original.ToArray();
            corrupted[offset] = 0;
            // One bad byte may cost two of the 20 entries, as when it replaces the line feed
            // between them.
            Assert.True(CountIntact(corrupted) >= 18);
        }
        Assert.Equal(0, CountIntact([0xFF, 0xFE, 0, (byte)'"', (byte)'\n', (byte)'[', (byte)'1', (byte)']']));

        static int CountLines(ReadOnlySpan<byte> bytes) => bytes.Count((byte)'\n');
    }

    private static FileStream HoldLock() =>
        new(
            System.IO.Path.Combine(Application.DataPath, "lock"),
            FileMode.OpenOrCreate,
            FileAccess.ReadWrite,
            FileShare.None
        );

    private static int CountIntact(byte[] content)
    {
        System.IO.File.WriteAllBytes(Path, content);
        var store = new SaveStore(File);
        // The fallback of -1 lies outside 0 to 19, so a lost entry can't pass for an intact one.
        return Enumerable.Range(0, 20).Count(i => store.GetInt("entry" + i, -1) == i);
    }

    private static void Save(string text, int number)
    {
        var store = new SaveStore(File);
        store.Set("text", text);
        store.Set("number", number);
        store.Save();
    }

    private static (string, int) Load()
    {
        var store = new SaveStore(File);
        return (store.GetText("text"), store.GetInt("number"));
    }

    private sealed class Killed : Exception;

    /// <summary>Writes only the given number of bytes, then simulates a crash.</summary>
    private sealed class CutStream(string path, int bytes) : FileStream(path, FileMode.Create)
    {
        private int _remaining = bytes;

        /// <summary>
        /// Sends spans through the array overload, so that both ways of writing count against the
        /// limit.
        /// </summary>
        public override void Write(ReadOnlySpan<byte> buffer) => Write(buffer.ToArray(), 0, buffer.Length);

        public override void Write(byte[] buffer, int offset, int count)
        {
            base.Write(buffer, offset, Math.Min(count, _remaining));
            // Subtracts the requested count, not the written one. With 10 bytes left and 15
            // requested, 10 are written, the rest becomes -5 and the crash follows; an exact fit
            // doesn't throw yet.
            if ((_remaining -= count) < 0)
                throw new Killed();
        }

        /// <summary>
        /// Crashes even when each byte was written, which covers the moment before the new file
        /// takes the place of the old one.
        /// </summary>
        public override void Flush(bool flushToDisk)
        {
            base.Flush(flushToDisk);
            throw new Killed();
        }
    }
}
