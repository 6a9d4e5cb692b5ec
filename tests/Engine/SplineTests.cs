/*
 * Tests the geometry of `Spline` and the movement of `SplineFollower` along it. Expected values
 * come from straight lines, where length and position can be worked out by hand, and from a closed
 * curve, where the conversions between distance, parameter and position are checked against each
 * other. The tests share `_spline` and set its points before querying it.
 */
namespace Tests;

public sealed class SplineTests : EngineTest
{
    private readonly Spline _spline;

    public SplineTests()
    {
        _spline = new SceneObject("spline").AddComponent<Spline>();
    }

    [Fact]
    public void Straight_spline_with_uneven_points_has_its_exact_length_when_transformed()
    {
        _spline.Points = [new(0, 0, 0), new(0, 0, 1), new(0, 0, 10)];
        _spline.Transform.SetPositionAndRotation(new Vector3(5, 0, 0), MathUtil.Euler(0, 90, 0));
        // The local end (0, 0, 10) is doubled, turned from Z to X and moved by 5, so the spline
        // runs from X = 5 to X = 25.
        _spline.Transform.LocalScale = new Vector3(2);

        Assert.Equal(20, _spline.Length, 3);
        Assert.Equal(new Vector3(5, 0, 0), _spline.PositionAt(0));
        // Parameters count points and not length: the middle point has parameter 0.5, although it
        // lies only 2 of 20 units along.
        Assert.Equal(0.5f, _spline.ParameterAt(2), 2);
        Assert.Equal(7, _spline.PositionAt(0.5f).X, 3);
        Assert.Equal(1, _spline.TangentAt(0.3f).X, 3);
        Assert.Equal(1, _spline.ParameterAt(99));
        Assert.Equal(0, _spline.ParameterAt(-1));
    }

    [Fact]
    public void Nearest_point_distance_and_parameter_agree_on_a_closed_curve()
    {
        _spline.Points = [new(3, 0, 0), new(0, 0, 3), new(-3, 0, 0), new(0, 0, -3)];
        _spline.IsClosed = true;

        Assert.InRange(_spline.Length, 17.5f, 19.5f);
        for (var distance = 0.5f; distance < _spline.Length; distance += 0.7f)
        {
            var parameter = _spline.ParameterAt(distance);
            Assert.Equal(distance, _spline.DistanceAt(parameter), 2);
            var position = _spline.PositionAt(parameter);
            var tangent = _spline.TangentAt(parameter);
            // A short step along the curve must point the same way as the tangent, which gives a
            // dot product of 1.
            Assert.Equal(
                1,
                Vector3.Dot(Vector3.Normalize(_spline.PositionAt(parameter + 0.002f) - position), tangent),
                3
            );
            // Moves the point only at right angles to the tangent, so the nearest parameter should
            // stay the same.
            var offsetPoint = position + Vector3.Cross(tangent, Vector3.UnitY) * 0.5f + Vector3.UnitY;
            Assert.Equal(parameter, _spline.NearestParameter(offsetPoint), 0.002f);
        }
        Assert.True(Vector3.Distance(_spline.PositionAt(0), _spline.PositionAt(1)) < 1e-4f);
    }

    [Theory]
    [InlineData(SplineEnd.Stop, 4, 1, false)]
    [InlineData(SplineEnd.Loop, 2, 1, true)]
    [InlineData(SplineEnd.Return, 2, -1, true)]
    public void Follower_moves_at_constant_speed_and_applies_its_end_mode(
        SplineEnd atEnd,
        float z,
        float forwardZ,
        bool plays
    )
    {
        _spline.Points = [new(0, 0, 0), new(0, 0, 1), new(0, 0, 4)];
        var follower = new SceneObject("cart").AddComponent<SplineFollower>();
        (follower.Spline, follower.Speed, follower.AtEnd) = (_spline, 2, atEnd);
        var ends = 0;
        follower.Ended += () => ends++;
        Run(1);
        Assert.Equal(2, follower.Transform.Position.Z, 2);

        Run(2);

        Assert.Equal(z, follower.Transform.Position.Z, 2);
        Assert.Equal(forwardZ, follower.Transform.Forward.Z, 3);
        Assert.Equal((1, plays), (ends, follower.IsPlaying));
        follower.Pause();
        Run(1);
        Assert.Equal(z, follower.Transform.Position.Z, 2);
    }
}
