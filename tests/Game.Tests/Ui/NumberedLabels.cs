namespace Tidemark.Game.Tests;

public sealed class NumberedLabels : DuplicatesList<Text>;
