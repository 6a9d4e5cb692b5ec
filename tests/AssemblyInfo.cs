using Tests;
using Xunit.Sdk;
using Xunit.v3;

// Scenes, time and assets are shared by the whole process.
[assembly: Parallelization(Mode = ParallelMode.None)]
[assembly: TestFramework(typeof(SharedTestFramework))]
