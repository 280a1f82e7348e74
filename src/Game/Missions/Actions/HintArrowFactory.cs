namespace Tidemark.Game;

public sealed class HintArrowFactory : Factory<HintArrowFactory, HintArrow>;
