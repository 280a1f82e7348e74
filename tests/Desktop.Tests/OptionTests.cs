using Tidemark.Desktop.Commands;

namespace Tidemark.Desktop.Tests;

public sealed class OptionTests
{
    [Fact]
    public void OptionsStandInAnyOrder()
    {
        var options = OptionList.Read(["--size", "1080x1920", "--picture=shore.png", "--ticks", "5", "--seed", "-3", "--language", "zh-cn"]);

        Assert.Equal((1080, 1920), options.Size);
        Assert.Equal("shore.png", options.Picture);
        Assert.Equal(5, options.Ticks);
        Assert.Equal(-3, options.Seed);
        Assert.Equal("zh-CN", options.Language);
        Assert.True(options.IsTool);
    }

    [Theory]
    [InlineData("Did you mean '--scene'?", "--scnee", "Island")]
    [InlineData("--picture needs a value: --picture FILE", "--picture", "--ticks", "3")]
    [InlineData("--size 12x-3: Write a size as 1280x720", "--size", "12x-3")]
    [InlineData("--ticks soon", "--ticks", "soon")]
    [InlineData("such as en or zh-CN", "--language", "klingon-x")]
    [InlineData("There is no option 'Island'", "Island")]
    public void AMistakeIsToldWithItsCure(string expected, params string[] arguments)
    {
        var mistake = Assert.Throws<FormatException>(() => OptionList.Read(arguments));
        Assert.Contains(expected, mistake.Message);
    }
}
