// The clock, the player and the tables exist once in a program.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
