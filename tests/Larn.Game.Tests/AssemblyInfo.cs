// The game still keeps parts of its state for the whole process.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
