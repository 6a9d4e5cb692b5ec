/*
 * Checks that save files which depend on each other reach the disk in order, even if writes fail
 * or a file is unreadable or locked. The constructor registers three blackboards, each saved after
 * all earlier ones, so preparing a save of one key covers its predecessors too. The tests change
 * _times, save, and read the files back. The rule they check is that no file holds a later time
 * than one before it.
 */
using System.IO;
using System.Threading;
using System.Threading.Tasks;

namespace Tests;

public sealed class SaveOrderTests : EngineTest
{
    /// <summary>Each is saved after the ones before it.</summary>
    private readonly List<BlackboardKey> _keys = [];

    private readonly List<IVariable<int>> _times = [];

    public SaveOrderTests()
    {
        TestFiles.Forget();
        var time = Keys.Make<intCVK>("time");
        for (var i = 0; i < 3; i++)
        {
            var key = Authored.With(new BlackboardKey(), "_blackboardId", $"ordered{i}");
            // ToList takes a snapshot. With _keys itself, each key would later be saved after
            // itself and its successors.
            Authored.With(key, "_savedAfter", _keys.ToList());
            var board = new SceneObject(key.BlackboardID).AddComponent<ConfigurableBlackboard>();
            board.ReplaceOrCreateAdd(time, time.CreateVariable(0));
            GlobalBlackboardKeeper.Add(key, board);
            _keys.Add(key);
            _times.Add(time.Get(board)!);
        }
    }

    [Fact]
    public void Crash_never_leaves_a_file_newer_than_those_it_is_saved_after_however_the_disk_fails()
    {
        var (random, failing, create) = (new Random(1), new bool[3], SaveStore.Create);
        // Runs just before a file is created, so AssertOrder sees the disk as a crash at that
        // moment would leave it. The lambda reads the variable failing itself, so each new array
        // assigned below takes effect.
        SaveStore.Create = path =>
        {
            AssertOrder();
            return failing[_keys.FindIndex(key => path.Contains(key.BlackboardID))]
                ? throw new IOException("No space left")
                : create(path);
        };
        var expected = new int[3];
        for (var now = 1; now <= 400; now++)
        {
            failing = [.. failing.Select(_ => random.Next(2) == 0)];
            _times.ForEach(time => time.Value = now);
            // 0 to 2 save that key with its predecessors; 3 only retries what failed earlier.
            var last = random.Next(4);
            if (last == 3)
                SaveStore.Retry();
            else
            {
                VSerialization.PrepareBlackboardSave(_keys[last], out _);
                // Counts the save even if the disk refuses it now, since a retry must finish it
                // later. With last = 1 and now = 7, the first two become 7 and the third keeps its
                // earlier time. A retry must therefore write the values as prepared, not the
                // current ones.
                Array.Fill(expected, now, 0, last + 1);
            }
            AssertOrder();
            if (now % 4 != 0)
                continue;
            failing = new bool[3];
            SaveStore.Retry();
            Assert.Equal(expected, ReadTimes());
        }
        ExpectError("No space left");
    }

    [Fact]
    public void File_waits_for_the_whole_run_while_one_it_is_saved_after_could_not_be_read()
    {
        _times[0].Value = 1;
        VSerialization.PrepareBlackboardSave(_keys[0], out _);
        // The exclusive handle makes the read of the first file fail.
        using (new FileStream(PathOf(0), FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            VSerialization.ReadBlackboardSave(_keys[0]);
        ExpectError("could not be read");

        _times.ForEach(time => time.Value = 2);
        Assert.False(VSerialization.PrepareBlackboardSave(_keys[2], out _));
        SaveStore.Retry();
        // The first file keeps its 1 and the others are not written, even though the lock is long
        // gone and Retry was called.
        Assert.Equal([1, 0, 0], ReadTimes());
    }

    [Fact]
    public void Files_are_saved_although_another_program_locks_one_for_a_moment()
    {
        VSerialization.PrepareBlackboardSave(_keys[2], out _);
        _times.ForEach(time => time.Value = 2);
        var locked = new FileStream(PathOf(0), FileMode.Open, FileAccess.ReadWrite, FileShare.None);
        // Frees the file from another thread after 20 ms, while the save below is under way, so
        // that save has to outlast the lock and still report success.
        var release = Task.Run(() =>
        {
            Thread.Sleep(20);
            locked.Dispose();
        });
        Assert.True(VSerialization.PrepareBlackboardSave(_keys[2], out _));
        release.Wait();
        Assert.Equal([2, 2, 2], ReadTimes());
    }

    /// <summary>
    /// Equal times pass, as they do after a complete save.
    /// </summary>
    private void AssertOrder() => Assert.Equal(ReadTimes().OrderDescending(), ReadTimes());

    private int[] ReadTimes() => [.. _keys.Select(key => new SaveStore(key.BlackboardID + ".save").GetInt("time"))];

    private string PathOf(int index) => Path.Combine(Application.DataPath, _keys[index].BlackboardID + ".save");
}
