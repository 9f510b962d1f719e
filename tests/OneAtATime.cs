// One world runs in a process, so its tests run one after another; the test projects themselves run side by side.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]
