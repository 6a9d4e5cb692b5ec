/*
 * Checks which instance the static pools for lists, arrays and keyed class objects hand out after
 * a return, and in what state. Wrong returns do not throw but log an error, which the tests read
 * through ExpectedErrors. The last test covers UsageCalculator, which averages samples over time.
 */
namespace Tests;

public sealed class PlainPoolTests : EngineTest
{
    [Fact]
    public void Pooled_collection_is_cleared_and_never_handed_out_twice()
    {
        var first = VListPool<int>.Get();
        Assert.NotSame(first, VListPool<int>.Get());
        first.Add(1);

        VListPool<int>.Return(first);
        // Storing the list a second time would let the two Get calls below hand the same list to
        // two users.
        VListPool<int>.Return(first);

        Assert.Single(ExpectedErrors());
        Assert.Same(first, VListPool<int>.Get());
        Assert.Empty(first);
        Assert.NotSame(first, VListPool<int>.Get());
    }

    [Fact]
    public void Pooled_array_is_reused_for_the_same_length_without_clearing()
    {
        var eight = VArrayPool<int>.Get(8);
        eight[3] = 7;
        VArrayPool<int>.Return(eight);

        // Arrays are kept by length, so a request for 16 must not be served with the returned
        // array of 8.
        Assert.Equal(16, VArrayPool<int>.Get(16).Length);
        Assert.Same(eight, VArrayPool<int>.Get(8));
        // The old 7 is still there, so a caller must overwrite whatever it reads.
        Assert.Equal(7, eight[3]);
        Assert.Equal(0, Memory.AllocatedBy(100, static () => VArrayPool<int>.Return(VArrayPool<int>.Get(16))));
    }

    [Fact]
    public void Class_pool_reuses_objects_per_key_in_return_order()
    {
        var a = ClassPoolDictionary<string, ClassPool<string, Bullet>, Bullet>.Retrieve("fast");
        var b = ClassPoolDictionary<string, ClassPool<string, Bullet>, Bullet>.Retrieve("fast");
        // Returns b before a, so b must come out first. Together, a's second return and the one
        // under an unknown key log just one error.
        foreach (var bullet in new[] { b, a, a })
            ClassPoolDictionary<string, ClassPool<string, Bullet>, Bullet>.Return("fast", bullet);
        ClassPoolDictionary<string, ClassPool<string, Bullet>, Bullet>.Return("unknown", a);

        Assert.Single(ExpectedErrors());
        Assert.Same(b, ClassPoolDictionary<string, ClassPool<string, Bullet>, Bullet>.Retrieve("fast"));
        Assert.Same(a, ClassPoolDictionary<string, ClassPool<string, Bullet>, Bullet>.Retrieve("fast"));
    }

    [Fact]
    public void Usage_is_averaged_over_complete_windows_of_samples_more_than_a_second_apart()
    {
        var usage = new UsageCalculator();
        usage.SetInitial();
        // Nine frames make 0.9 s, under the one-second spacing, so the sample of 1000 is ignored.
        // The eight that follow are 2 s apart, and the average stays 0 until the last completes
        // the window: (4 × -3 + 4 × -1) / 8 = -2.
        Frames(9, 0.1f);
        usage.EvaluateUsage(1000);
        for (var second = 0; second < 8; second++)
        {
            Assert.Equal(0, usage.AverageUsageCount);
            Frames(20, 0.1f);
            usage.EvaluateUsage(second < 4 ? -3 : -1);
        }
        Assert.Equal(-2, usage.AverageUsageCount, 0.2f);
    }

    private sealed class Bullet;
}
